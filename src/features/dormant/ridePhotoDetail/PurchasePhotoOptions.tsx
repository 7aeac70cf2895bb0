import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { fireBaseLogAddToCart } from '@/engagement/tracking/shopEvents';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { TOURPASS_SCAN_CONTEXT } from '@/features/dormant/tourPassScan/tourPassActions';
import { displayPrice } from '@/features/park/products/displayPrice';
import { productsSelector } from '@/features/park/products/productsSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images, type ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { handleRidePhotosBuildBasketRequest } from './buyRidePhotoActions';

type Props = { isVideo: boolean; imageCode: string };

/** Two ways to get a photo without a watermark: scan a tour pass, or buy the photo. */
export const PurchasePhotoOptions = memo(function PurchasePhotoOptions({
  isVideo,
  imageCode,
}: Props) {
  const dispatch = useAppDispatch();
  const product = useAppSelector(productsSelector.ridePhotoProduct);
  const price = useAppSelector(productsSelector.getProductPrice(product?.id))?.priceWithDiscount;

  const scanPass = () => {
    const scene = scenes.getScanRidePhotosTourPassScene(TOURPASS_SCAN_CONTEXT.PURCHASE);
    dispatch(appLinkRequest(scene));
    trackingServices.trackCTA('CTA clicked', {
      CTAname: 'Scan tourpas plus',
      CTAdestination: scene.key,
    });
    firebaseLogEvent('click', { Turfoto: 'scan_varira_plus', button: 'scan_varira_plus' });
  };
  const buy = () => {
    dispatch(handleRidePhotosBuildBasketRequest(imageCode));
    trackingServices.trackCTA('CTA clicked', {
      CTAname: 'Buy photo',
      CTAdestination: 'RIDE_PHOTO',
    });
    const item = {
      item_id: product?.plu ?? '',
      item_name: product?.title ?? '',
      item_category: 'RidePhoto',
      item_category2: 'Regular' as const,
      price: price ?? null,
      quantity: 1,
    };
    fireBaseLogAddToCart({ currency: 'DKK', value: price ?? 0, items: [item] });
  };
  return (
    <View style={styles.options}>
      <Option
        titleId="AppRidePhotosSlideUpTourPass"
        icon={images.passBalloon}
        iconWidth={30}
        color={colors.identity.gold}
        onPress={scanPass}
      />
      <Option
        titleId={isVideo ? 'AppRidePhotosSlideUpVideoBuy' : 'AppRidePhotosSlideUpBuy'}
        icon={images.basket}
        iconWidth={20}
        color={colors.identity.shopButtonGrey}
        price={price}
        onPress={buy}
      />
    </View>
  );
});

type OptionProps = {
  titleId: TextId;
  icon: ImageConfig;
  iconWidth: number;
  color: string;
  price?: number;
  onPress: () => void;
};

function Option({ titleId, icon, iconWidth, color, price, onPress }: OptionProps) {
  const getText = useGetText();
  const title = getText(titleId) + (price ? ` (${displayPrice(getText, price)})` : '');
  return (
    <ButtonWrapper onPress={onPress} style={[styles.option, { backgroundColor: color }]}>
      <Img aria-hidden imageConfig={icon} width={iconWidth} tintColor={colors.identity.white} />
      <TextView caps noPadding text={title} colorId="white" font={font} />
    </ButtonWrapper>
  );
}

const font = condensed(22, 26);

const styles = StyleSheet.create({
  options: { alignSelf: 'stretch', gap: 16 },
  option: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderRadius: 28,
  },
});
