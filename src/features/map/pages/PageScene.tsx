import { StyleSheet } from 'react-native';

import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import type { ParkLocation } from '@/features/park/places/assembleLocations';
import { hasPosition } from '@/features/park/places/interestPoint';
import { locationSelector } from '@/features/park/places/locationSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { Button } from '@/ui/buttons/Button';
import { PageGone } from '@/ui/content/PageGone';
import { PageSceneDescription } from '@/ui/content/PageSceneDescription';
import { PageSceneTop } from '@/ui/content/PageSceneTop';
import { UnknownPage } from '@/ui/content/UnknownPage';
import { Page } from '@/ui/layout/Page';

/** The page type of locations. The app has no content for other page types. */
const LOCATION_PAGE_TYPE = 1;

/** The page of a shop, a stage or another location in the park. */
export function PageScene({ route }: SceneProps<'PAGE_SCENE'>) {
  const { pageType, pageId } = route.params;
  const isPlace = Number(pageType) === LOCATION_PAGE_TYPE;
  const location = useEqualSelector((state) =>
    isPlace ? locationSelector.location(state, pageId) : undefined,
  );
  if (!isPlace) return <PageGone />;
  if (!location) return <UnknownPage list="locations" id={pageId} />;
  return (
    <Page header="floating" style={styles.content}>
      <LocationPage location={location} />
    </Page>
  );
}

function LocationPage({ location }: { location: ParkLocation }) {
  const dispatch = useAppDispatch();
  return (
    <>
      <PageSceneTop page={location} />
      {hasPosition(location) && (
        <Button
          titleId="EVENT_BUTTON_MAP"
          outerStyle={styles.button}
          onPress={() => dispatch(appLinkRequest(scenes.getPageMapScene(location.id)))}
        />
      )}
      <PageSceneDescription page={location} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0 },
  button: { marginHorizontal: 33 },
});
