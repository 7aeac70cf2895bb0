import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { nativeDriver } from '@/platform/nativeDriver';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';

import { PILL_HEIGHT } from './BookingButton';

type Props = { isOpen: boolean; onPress: () => void };

/** Shows all times or only the first ones. The arrow turns accordingly. */
export function ExpandButton({ isOpen, onPress }: Props) {
  const getText = useGetText();
  const [turn] = useState(() => new Animated.Value(Number(isOpen)));
  useEffect(() => {
    Animated.timing(turn, {
      toValue: Number(isOpen),
      duration: 300,
      useNativeDriver: nativeDriver,
    }).start();
  }, [turn, isOpen]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['90deg', '-90deg'] });
  return (
    <ButtonWrapper
      aria-label={getText('BOOKING_ALL_TIMES')}
      aria-expanded={isOpen}
      onPress={onPress}
      style={styles.circle}
    >
      <Img gold imageConfig={images.newArrowRight} width={21} style={{ transform: [{ rotate }] }} />
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: PILL_HEIGHT,
    height: PILL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: PILL_HEIGHT / 2,
    borderWidth: 1,
    borderColor: colors.identity.gold,
  },
});
