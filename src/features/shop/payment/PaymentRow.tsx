import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { FontPresets, Georgia } from '@/ui/theme/fonts';

type Props = {
  picture: ReactNode;
  text: string;
  onPress: () => void;
  isChosen?: boolean;
  disabled?: boolean;
};

export const ROW_HEIGHT = 59;

/** A payment method in the list. */
export const PaymentRow = ({ picture, text, onPress, isChosen, disabled }: Props) => (
  <ButtonWrapper
    aria-label={text}
    aria-pressed={isChosen}
    disabled={disabled}
    style={[styles.row, disabled && styles.disabled]}
    onPress={onPress}
  >
    <View style={styles.picture}>{picture}</View>
    <TextView numberOfLines={2} text={text} colorId="shopGrey" font={font} style={styles.text} />
    <Img
      imageConfig={isChosen ? images.cross : images.chevronRight}
      width={isChosen ? 14 : 20}
      tintColor={colors.identity.gold}
    />
  </ButtonWrapper>
);

const font = { ...Georgia.normal, ...FontPresets.largeText };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, height: ROW_HEIGHT },
  disabled: { opacity: 0.4 },
  picture: { width: 40, height: 30, alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1 },
});
