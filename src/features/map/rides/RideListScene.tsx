import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { useRideHours } from '@/features/park/openingHours/useRideHours';
import type { Ride } from '@/features/park/places/assembleRides';
import { rideSelector } from '@/features/park/places/rideSlice';
import { reloadActions } from '@/server/cache/reloadActions';
import { useStaleReload } from '@/server/cache/useStaleReload';
import { ChipRow } from '@/ui/controls/ChipRow';
import { usePageRoom } from '@/ui/layout/pageRoom';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { RefreshControl } from '@/ui/spinner/RefreshControl';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { RideListItem } from './RideListItem';
import { getRideTypes } from './rideTypes';

/** All rides in the park. */
export function RideListScene() {
  const dispatch = useAppDispatch();
  const room = usePageRoom('floating');
  const rides = useAppSelector(rideSelector.reducedRides);
  const types = getRideTypes(rides, useAppSelector(rideSelector.getKeywords));
  const [chosen, setChosen] = useState<string[]>([]);
  const getClosed = useRideHours();
  useStatusBar();
  useFocusEffect(useStaleReload('reloadRides'));

  // New data may no longer contain a selected type.
  const selected = chosen.filter((id) => types.some((type) => type.id === id));
  const shown = rides.filter(
    ({ keywords }) => selected.length === 0 || keywords.some((id) => selected.includes(id)),
  );
  const choose = (next: string[]) => {
    const added = types.find(({ id }) => next.includes(id) && !selected.includes(id));
    if (added) trackingServices.trackRideFilter(added.label);
    setChosen(next);
  };
  return (
    <View style={styles.fill}>
      <SceneBackground />
      <FlatList
        data={shown}
        keyExtractor={keyOf}
        renderItem={({ item }) => <RideListItem ride={item} closed={getClosed(item)} />}
        initialNumToRender={8}
        scrollEnabled={shown.length > 0}
        showsVerticalScrollIndicator={false}
        alwaysBounceVertical={false}
        contentContainerStyle={[styles.content, room]}
        refreshControl={
          <RefreshControl
            refreshing={false}
            tintColor="transparent"
            progressViewOffset={room.paddingTop}
            onRefresh={() => dispatch(reloadActions.reloadRides())}
          />
        }
        ListHeaderComponent={
          shown.length > 0 ? (
            <View style={styles.head}>
              <PageTitle titleId="RideQueueChooseRide" />
              <ChipRow chips={types} selected={selected} onChange={choose} />
            </View>
          ) : null
        }
        ListEmptyComponent={
          <ParsedTextHtml center textId="RideQueueEmptyList" style={styles.empty} />
        }
      />
    </View>
  );
}

const keyOf = ({ id }: Ride) => id;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1 },
  head: { gap: 14, marginHorizontal: 20, marginBottom: 24 },
  empty: { flex: 1, justifyContent: 'center', marginHorizontal: 40 },
});
