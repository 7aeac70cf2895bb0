import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import type { Ride } from '@/features/park/places/assembleRides';
import { Categories } from '@/features/park/places/categories';
import { hasPosition } from '@/features/park/places/interestPoint';
import { rideSelector } from '@/features/park/places/rideSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { MediaGallery } from '@/ui/content/MediaGallery';
import { PageSceneDescription } from '@/ui/content/PageSceneDescription';
import { UnknownPage } from '@/ui/content/UnknownPage';
import { AppScrollView } from '@/ui/layout/AppScrollView';
import { TAB_OVAL_HEIGHT } from '@/ui/theme/tabMetrics';

import { RideBuy } from './RideBuy';
import { RideDetails } from './RideDetails';
import { RideFactList } from './RideFactList';
import { RideTitle } from './RideTitle';
import { useUpsaleImpression } from './useUpsaleImpression';

/** The page of one ride. */
export function RideDetailsScene({ route }: SceneProps<'RIDE_DETAILS_SCENE'>) {
  const { id } = route.params;
  const ride = useEqualSelector((state) => rideSelector.getRide(state, id));
  useUpsaleImpression(ride?.title, false);
  return ride ? <RidePage ride={ride} /> : <UnknownPage list="rides" id={id} />;
}

function RidePage({ ride }: { ride: Ride }) {
  const dispatch = useAppDispatch();
  const hasPicture = ride.media.length > 0 || Boolean(ride.introductionImage);
  const showOnMap = () =>
    dispatch(appLinkRequest(scenes.getPageMapScene(ride.id, Categories.RIDES)));
  return (
    <View style={styles.fill}>
      <AppScrollView
        shop
        disabledOpacity
        backContentHeight={300}
        topContent={<MediaGallery single page={ride} />}
        topContentHeight={hasPicture ? 190 : 30}
      >
        <View style={styles.content}>
          <RideTitle ride={ride} />
          <RideDetails ride={ride} />
          <PageSceneDescription showOnMap={hasPosition(ride)} page={ride} onShowMap={showOnMap} />
          <RideFactList facts={ride.facts} />
        </View>
      </AppScrollView>
      <View style={styles.floating}>
        <RideBuy ride={ride} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingTop: 50, paddingBottom: 100 },
  // Above the round part of the tab bar.
  floating: {
    position: 'absolute',
    right: 0,
    bottom: 10 + TAB_OVAL_HEIGHT,
    left: 0,
    pointerEvents: 'box-none',
  },
});
