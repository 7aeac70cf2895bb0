import { memo } from 'react';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { showSelector } from '@/features/map/map/categoryToShowSlice';
import { reportWithPlace } from '@/features/park/area/parkLocation';
import { Categories } from '@/features/park/places/categories';
import type { InterestPoint } from '@/features/park/places/interestPoint';
import { getHeaderTitleForLocation } from '@/features/park/places/placeKinds';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { Img } from '@/ui/images/Img';

import { CARD_HEIGHT, PlaceCard } from './PlaceCard';
import { getImageByServiceLocation } from './serviceSigns';

/** A service, a stage or a game in the map's list. */
export const LocationServiceListItem = memo(function LocationServiceListItem({
  location,
}: {
  location: InterestPoint;
}) {
  const { id, title, introductionImage } = location;
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const category = useAppSelector(showSelector.categories);
  const sign = getImageByServiceLocation(location);
  const open = () => {
    dispatch(appLinkRequest(scenes.getLocationItemServiceBottomSheetScene(id)));
    const report =
      category === Categories.SERVICE
        ? trackingServices.trackInformation
        : trackingServices.trackOther;
    reportWithPlace((inVelora) => report(title ?? '', true, 'List', inVelora));
  };
  return (
    <PlaceCard
      // Without a translated title, "Toilets" is still helpful.
      title={title || getText(getHeaderTitleForLocation(location))}
      picture={introductionImage}
      sign={sign && <Img imageConfig={sign} width={CARD_HEIGHT * 0.6} />}
      onPress={open}
    />
  );
});
