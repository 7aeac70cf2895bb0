import { StyleSheet, View } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { ShopCarouselEntry } from '@/features/park/products/assembleCategories';
import { appLinkRequest, rawLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextView } from '@/ui/text/TextView';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed, Georgia } from '@/ui/theme/fonts';

/** A small tile in the carousel of the shop. */
export function ShopCarouselItem({ entry }: { entry: ShopCarouselEntry }) {
  const dispatch = useAppDispatch();
  const { id, tileLink, tileImage, tileTitle, tilePrice } = entry;
  const open = () => {
    if (!tileLink) return dispatch(appLinkRequest(scenes.getShopCategoryProductScene(id)));
    trackingServices.trackSingleRideTicketTap();
    return dispatch(rawLinkRequest(tileLink));
  };
  return (
    <ButtonWrapper onPress={open} style={styles.tile}>
      <View style={styles.picture}>
        <ImgNetwork url={tileImage} transition={200} />
      </View>
      <View style={styles.texts}>
        <TextView
          caps
          noPadding
          numberOfLines={2}
          text={tileTitle}
          colorId="shopGrey"
          font={titleFont}
        />
        <TextView noPadding numberOfLines={1} text={tilePrice} colorId="gold" font={priceFont} />
      </View>
    </ButtonWrapper>
  );
}

const titleFont = condensed(17, 19);
const priceFont = { ...Georgia.normal, fontSize: 14, lineHeight: 17 };

const styles = StyleSheet.create({
  tile: {
    ...boxShadowSmall,
    width: 140,
    height: 196,
    borderRadius: 8,
    backgroundColor: colors.identity.white,
  },
  picture: {
    height: 120,
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: colors.identity.sandyBrown,
  },
  texts: { flex: 1, justifyContent: 'space-between', padding: 8 },
});
