import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { PlaceCard } from '@/features/map/sheet/PlaceCard';
import { reportWithPlace } from '@/features/park/area/parkLocation';
import type { Ride } from '@/features/park/places/assembleRides';
import { displayPrice } from '@/features/park/products/displayPrice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { images, type ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { Georgia } from '@/ui/theme/fonts';

import { getRidePrice } from './rideTicket';

type Props = {
  ride: Pick<Ride, 'id' | 'title' | 'introductionImage'>;
  /** Why the ride is closed; missing if it is open. */
  closed?: TextId;
  isMapView?: boolean;
};

/** A ride in a list, with its price and whether it is open. */
export const RideListItem = memo(function RideListItem({ ride, closed, isMapView = false }: Props) {
  const { id, title, introductionImage } = ride;
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const price = useAppSelector(getRidePrice(id));
  const open = () => {
    const openRide = isMapView ? scenes.getRideItemBottomSheetScene : scenes.getRideDetailsScene;
    dispatch(appLinkRequest(openRide(id)));
    reportWithPlace((inVelora) =>
      trackingServices.trackSelectRide(title ?? '', isMapView, 'List', inVelora),
    );
  };
  return (
    <PlaceCard title={title} picture={introductionImage} onPress={open}>
      {price && <Line icon={images.rideListItemPriceIcon} text={displayPrice(getText, price)} />}
      {closed && <Line icon={images.queueClosed} text={getText(closed)} />}
    </PlaceCard>
  );
});

const Line = ({ icon, text }: { icon: ImageConfig; text: string }) => (
  <View style={styles.line}>
    <Img gold imageConfig={icon} width={16} />
    <TextView noPadding numberOfLines={1} text={text} colorId="gold" font={font} />
  </View>
);

const font = { ...Georgia.italic, fontSize: 15, lineHeight: 18 };

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 7 },
});
