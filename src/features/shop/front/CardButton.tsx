import { StyleSheet, View } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import type { ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextView } from '@/ui/text/TextView';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed, Georgia } from '@/ui/theme/fonts';

type Props = {
  /** Shown when there is no `image`. */
  cardType: ImageConfig;
  /** The address of a picture. */
  image?: string;
  title?: string;
  subtitle?: string;
  priceLabel?: string;
  price: string;
  bgColor: string;
  onPress: () => void;
};

/** A wide button with a picture, texts and a price. */
export const CardButton = ({
  cardType,
  image,
  title,
  subtitle,
  priceLabel,
  price,
  bgColor,
  onPress,
}: Props) => (
  <ButtonWrapper onPress={onPress} style={[styles.card, { backgroundColor: bgColor }]}>
    <View style={styles.picture}>
      {image ? (
        <ImgNetwork url={image} transition={200} />
      ) : (
        <Img gold imageConfig={cardType} width={60} />
      )}
    </View>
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
      {subtitle && (
        <TextView noPadding numberOfLines={2} text={subtitle} colorId="gold" font={italicFont} />
      )}
    </View>
    <View style={styles.price}>
      <TextView
        center
        noPadding
        numberOfLines={1}
        text={priceLabel}
        colorId="gold"
        font={italicFont}
      />
      <TextView
        caps
        center
        noPadding
        adjustsFontSizeToFit
        numberOfLines={1}
        text={price}
        colorId="shopGrey"
        font={priceFont}
      />
    </View>
  </ButtonWrapper>
);

const HEIGHT = 92;

const titleFont = condensed(24, 27);
const priceFont = condensed(20, 24);
const italicFont = { ...Georgia.italic, fontSize: 14, lineHeight: 17 };

const styles = StyleSheet.create({
  card: {
    ...boxShadowSmall,
    flexDirection: 'row',
    height: HEIGHT,
    marginHorizontal: 20,
    marginBottom: 14,
    borderRadius: 8,
  },
  picture: {
    width: HEIGHT,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderBottomLeftRadius: 8,
    backgroundColor: colors.identity.sandyBrown,
  },
  texts: { flex: 1, justifyContent: 'center', gap: 3, paddingHorizontal: 12 },
  price: { width: 74, justifyContent: 'center', gap: 2, paddingRight: 10 },
});
