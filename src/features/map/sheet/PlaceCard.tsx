import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Picture } from '@/ui/content/Picture';
import { TextView } from '@/ui/text/TextView';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

export const CARD_HEIGHT = 92;
/** A card including the gap below it. */
const CARD_ROW_HEIGHT = CARD_HEIGHT + 12;

type Props = {
  title?: string;
  /** URL of the picture. */
  picture?: string;
  /** Shown instead of a picture. */
  sign?: ReactNode;
  onPress: () => void;
  /** Lines below the title. */
  children?: ReactNode;
};

/** A place in a list: its picture, its name and current information. */
export const PlaceCard = ({ title, picture, sign, onPress, children }: Props) => (
  <ButtonWrapper testID={title} onPress={onPress} style={styles.card}>
    {sign ? (
      <View style={[styles.picture, styles.sign]}>{sign}</View>
    ) : (
      <Picture url={picture} style={styles.picture} />
    )}
    <View style={styles.texts}>
      <TextView
        caps
        noPadding
        adjustsFontSizeToFit
        numberOfLines={2}
        text={title}
        colorId="shopGrey"
        font={titleFont}
      />
      {children}
    </View>
  </ButtonWrapper>
);

const titleFont = condensed(22, 23);

const styles = StyleSheet.create({
  card: {
    ...boxShadowSmall,
    flexDirection: 'row',
    height: CARD_HEIGHT,
    marginHorizontal: 20,
    marginBottom: CARD_ROW_HEIGHT - CARD_HEIGHT,
    borderRadius: 10,
    backgroundColor: colors.identity.white,
  },
  picture: {
    width: CARD_HEIGHT,
    height: CARD_HEIGHT,
    borderTopLeftRadius: 10,
    borderBottomLeftRadius: 10,
  },
  sign: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderColor: colors.identity.goldExtraLight,
    backgroundColor: colors.identity.ivory,
  },
  texts: { flex: 1, justifyContent: 'center', gap: 5, paddingHorizontal: 14 },
});
