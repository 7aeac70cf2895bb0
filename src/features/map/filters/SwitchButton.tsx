import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { colors } from '@/ui/theme/colors';
import { HeroicCondensed } from '@/ui/theme/fonts';

type Props = { titleId: TextId; value: boolean; onPress: () => void };

const { gold, ivory, shopGrey } = colors.identity;
const transparentGold = colors.toRgba(gold, 0);

/** A button that is golden while switched on. */
export function SwitchButton({ titleId, value, onPress }: Props) {
  const getText = useGetText();
  const on = useSharedValue(Number(value));
  useEffect(() => {
    on.set(withTiming(Number(value), { duration: 500 }));
  }, [on, value]);
  const fill = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(on.get(), [0, 1], [transparentGold, gold]),
  }));
  const textColor = useAnimatedStyle(() => ({
    color: interpolateColor(on.get(), [0, 1], [shopGrey, ivory]),
  }));
  return (
    <ButtonWrapper role="switch" aria-checked={value} onPress={onPress}>
      <Animated.View style={[styles.pill, fill]}>
        <Animated.Text allowFontScaling={false} numberOfLines={1} style={[styles.text, textColor]}>
          {getText(titleId)}
        </Animated.Text>
      </Animated.View>
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  pill: {
    width: 150,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 25,
    borderColor: gold,
  },
  text: { fontFamily: HeroicCondensed.Bold, fontSize: 20 },
});
