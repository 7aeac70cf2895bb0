import { memo } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

type Props = {
  text?: string;
  textId?: TextId;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A golden button for booking a table. */
export const BookingButton = memo(function BookingButton({
  onPress,
  disabled,
  style,
  ...title
}: Props) {
  return (
    <ButtonWrapper
      // Otherwise, the title of a disabled button is too pale on Android.
      needsOffscreenAlphaCompositing
      disabled={disabled}
      onPress={onPress}
      style={[styles.pill, disabled && styles.off, style]}
    >
      <TextView caps center noPadding colorId="shopGrey" font={font} {...title} />
    </ButtonWrapper>
  );
});

const font = condensed(20, 24);

export const PILL_HEIGHT = 42;

const styles = StyleSheet.create({
  pill: {
    height: PILL_HEIGHT,
    justifyContent: 'center',
    borderRadius: PILL_HEIGHT / 2,
    borderWidth: 1,
    borderColor: colors.identity.gold,
    backgroundColor: colors.identity.white,
  },
  off: { opacity: 0.4 },
});
