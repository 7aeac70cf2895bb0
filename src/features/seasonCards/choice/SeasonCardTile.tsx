import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import type { MembershipProduct } from '@/features/park/products/assembleProducts';
import { getCardKindLook } from '@/features/passes/records/cardKinds';
import { ShopTile } from '@/features/shop/tile/ShopTile';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';

import { useSeasonCardPrice, useSeasonCardNotes } from './seasonCardPrice';

type Props = {
  product: MembershipProduct;
  /** Makes the tile a button. */
  onPress?: (id: string | undefined) => void;
  hasBanner?: boolean;
};

/** A season card that can be bought. */
export function SeasonCardTile({ product, onPress, hasBanner }: Props) {
  const getText = useGetText();
  const price = useSeasonCardPrice(product);
  const { explanation, comingChange } = useSeasonCardNotes(product);
  return (
    <ShopTile
      id={product.id}
      topBannerText={hasBanner ? product.kicker : undefined}
      tileTitle={product.title}
      tileSubtitle={product.description}
      tileImageConfig={getCardKindLook(product.kindType).tile}
      imageOverlayComponent={
        <View aria-hidden style={styles.logo}>
          <Img imageConfig={images.zulLogo} tintColor={colors.identity.greyDark} />
        </View>
      }
      priceLabel={price && getText('BuyRevurozavaPriceLabel')}
      price={price && price + (comingChange ? '*' : '')}
      footerTopText={explanation}
      footerBottomText={comingChange}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  logo: { position: 'absolute', top: 22, alignSelf: 'center' },
});
