import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { EventRecord } from '@/features/park/programme/assembleEvents';
import { eventSelector } from '@/features/park/programme/eventSlice';
import { findPlaceOnMap, getEventDataFromId } from '@/features/park/programme/findEvent';
import { appLinkRequest, rawLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { Button } from '@/ui/buttons/Button';
import { MediaGallery } from '@/ui/content/MediaGallery';
import { PageSceneDescription } from '@/ui/content/PageSceneDescription';
import { PageSceneTop } from '@/ui/content/PageSceneTop';
import { UnknownPage } from '@/ui/content/UnknownPage';
import { AppScrollView } from '@/ui/layout/AppScrollView';

import { EventPriceRow } from './EventPriceRow';
import { isEventOver } from './eventTimes';
import { ShowTimesInfoRow } from './ShowTimesInfoRow';

const toMap = { CTAname: 'Show event on map', CTAdestination: 'SHOW_MAP' };

/** The page of one event. */
export function EventScene({ route }: SceneProps<'EVENT_SCENE_NEW'>) {
  const { id } = route.params;
  const event = getEventDataFromId(useAppSelector(eventSelector.events), id)?.event;
  if (!event) return <UnknownPage list="events" id={id} />;
  return (
    <AppScrollView
      shop
      backContent={<MediaGallery single page={event} />}
      backContentHeight={300}
      topContentHeight={event.media.length > 1 ? 30 : 190}
    >
      <View style={styles.space} />
      <PageSceneTop noMedia page={event} />
      <EventFacts event={event} />
    </AppScrollView>
  );
}

function EventFacts({ event }: { event: EventRecord }) {
  const dispatch = useAppDispatch();
  const { eventPrice1Url: ticket } = event.details;
  return (
    <>
      <ShowTimesInfoRow event={event} />
      <EventPriceRow event={event} />
      {ticket && !isEventOver(event) && (
        <Button
          titleId="EVENT_BUTTON_BUY"
          outerStyle={styles.button}
          onPress={() => dispatch(rawLinkRequest(ticket))}
        />
      )}
      {findPlaceOnMap(event) && (
        <Button
          titleId="EVENT_BUTTON_MAP"
          outerStyle={styles.button}
          trackValues={toMap}
          onPress={() => dispatch(appLinkRequest(scenes.getPageMapScene(event.id, 'SERVICE')))}
        />
      )}
      <PageSceneDescription page={event} />
    </>
  );
}

const styles = StyleSheet.create({
  space: { height: 50 },
  button: { marginTop: 20, marginHorizontal: 33 },
});
