import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { toShortDay } from '@/core/language/dateTexts';
import { useLanguage } from '@/core/language/languageService';
import type { TextId } from '@/core/language/textIds';
import { useOpeningHours } from '@/features/park/openingHours/useOpeningHours';
import { getLocalizedImage, images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { condensed } from '@/ui/theme/fonts';

/** Today's opening hours, or the next day on which the park opens; nothing out of season. */
export const OpeningHours = memo(function OpeningHours() {
  const { today, nextDay } = useOpeningHours();
  if (today) {
    return (
      <Line titleId="AppOpenTodayTitle">
        <Hours {...today} />
      </Line>
    );
  }
  return nextDay ? (
    <Line titleId="AppDateNextOpenTitle">
      <Day date={nextDay} />
    </Line>
  ) : null;
});

const Line = ({ titleId, children }: { titleId: TextId; children: ReactNode }) => (
  <View style={styles.box}>
    <TextView caps noPadding center role="heading" textId={titleId} colorId="white" font={title} />
    <View style={styles.row}>
      <Img gold imageConfig={images.decorFleurLeft} />
      {children}
      <Img gold imageConfig={images.decorFleurRight} />
    </View>
  </View>
);

const twoDigits = (minute: number) => String(minute).padStart(2, '0');
const toClock = (hour: number, minute: number) => `${hour}:${twoDigits(minute)}`;

function Hours({
  fromHour,
  fromMinute,
  untilHour,
  untilMinute,
}: Record<'fromHour' | 'fromMinute' | 'untilHour' | 'untilMinute', number>) {
  // The word between the hours is a picture that depends on the language.
  useLanguage();
  return (
    <View
      accessible
      role="img"
      aria-label={`${toClock(fromHour, fromMinute)} - ${toClock(untilHour, untilMinute)}`}
    >
      <View aria-hidden style={styles.row}>
        <Time hour={fromHour} minute={fromMinute} />
        <Img gold imageConfig={getLocalizedImage('iconTo')} />
        <Time hour={untilHour} minute={untilMinute} />
      </View>
    </View>
  );
}

type TimeProps = { hour: number; minute: number };

/** Minutes are shown small and raised next to the hour; full hours have none. */
const Time = ({ hour, minute }: TimeProps) => (
  <View style={styles.time}>
    <TextView noPadding text={String(hour)} colorId="ivory" font={large} />
    {minute > 0 && <TextView noPadding text={twoDigits(minute)} colorId="ivory" font={small} />}
  </View>
);

function Day({ date }: { date: number }) {
  // The date is written in the language of the app.
  useLanguage();
  return <TextView caps noPadding text={toShortDay(date)} colorId="ivory" font={large} />;
}

const title = condensed(24, 24);
const large = condensed(45, 45);
const small = condensed(17, 17);

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  time: { flexDirection: 'row', gap: 2 },
});
