import { memo } from 'react';

import { useAppDispatch, useAppSelector } from '../../core/app/hooks';
import { trackingServices } from '../../engagement/tracking/trackingServices';
import { appLinkRequest } from '../../navigation/links/linkActions';
import { scenes } from '../../navigation/scenes/scenes';
import { Img } from '../../ui/images/Img';
import { reportWithPlace } from '../distance/parkLocation';
import { Categories } from '../places/categories';
import { showSelector } from '../places/categoryToShowSlice';
import type { InterestPoint } from '../places/interestPoint';
import { CARD_HEIGHT, PlaceCard } from '../places/PlaceCard';
import { getImageByServiceLocation } from '../places/serviceSigns';

/** A practical place, a stage or a game in the map's list. */
export const LocationServiceListItem = memo(function LocationServiceListItem({
  location,
}: {
  location: InterestPoint;
}) {
  const { id, title, introductionImage } = location;
  const dispatch = useAppDispatch();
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
      title={title}
      picture={introductionImage}
      sign={sign && <Img imageConfig={sign} width={CARD_HEIGHT * 0.6} />}
      onPress={open}
    />
  );
});
