import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { HOUR, SECOND } from '@/core/time/durations';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

const DAY_SECONDS = 86_400;

const secondsUntil = (date = 0) => Math.floor((date - Date.now()) / SECOND);

/** Seconds left until `date`. Updates every hour, and every second on the last day. */
function useSecondsLeft(date: number | undefined) {
  const [left, setLeft] = useState(() => ({ seconds: secondsUntil(date), updates: 0 }));
  useEffect(() => {
    const { seconds, updates } = left;
    if (!date || (updates > 0 && seconds <= 0)) return;
    const timer = setTimeout(
      () => setLeft({ seconds: Math.max(0, secondsUntil(date)), updates: updates + 1 }),
      updates > 0 && seconds > DAY_SECONDS ? HOUR : SECOND,
    );
    return () => clearTimeout(timer);
  }, [date, left]);
  return left.seconds;
}

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

type Props = {
  /** Epoch milliseconds. Later changes are ignored. */
  date: number | undefined;
  theme?: 'gold' | 'white';
  style?: StyleProp<ViewStyle>;
};

/** Countdown in days, or in hours, minutes and seconds on the last day. */
export function ZulCountdown({ date, theme = 'gold', style }: Props) {
  const getText = useGetText();
  const [end] = useState(date);
  const seconds = useSecondsLeft(end);
  if (seconds <= 0) return <View style={styles.gap} />;
  const text =
    seconds > DAY_SECONDS
      ? getText('ZulBenefitDaysLeftCountdown').replace(
          '{placeholder.days}',
          String(Math.ceil(seconds / DAY_SECONDS)),
        )
      : [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(twoDigits).join(':');
  const isGold = theme === 'gold';
  return (
    <View style={[styles.pill, isGold && styles.golden, style]}>
      <TextView center noPadding text={text} colorId={isGold ? 'white' : 'gold'} font={font} />
    </View>
  );
}

const font = condensed(20, 24);

const styles = StyleSheet.create({
  gap: { height: 16 },
  pill: {
    alignSelf: 'center',
    minWidth: 96,
    paddingVertical: 4,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: colors.identity.white,
  },
  golden: { backgroundColor: colors.identity.gold },
});
