import { useEffect, useRef, useState, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useVisitor } from '@/features/map/distance/useVisitor';
import { ParkMap } from '@/features/map/parkMap/ParkMap';
import type { ParkMapHandle } from '@/features/map/parkMap/ParkMap.types';
import { SNAP_POINTS, SNAP_POINTS_PAGE } from '@/features/map/sheet/sheetContext';
import type { SheetContainer } from '@/features/map/sheet/useSheetContainer';
import { parkCentre } from '@/features/park/area/parkArea';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { Position } from '@/platform/position.types';
import { images } from '@/ui/images/images';
import { DISPLAY_HEIGHT } from '@/ui/theme/metrics';

import { showSelector } from './categoryToShowSlice';
import { MapButton } from './MapButton';
import { followSheet, lookAt, NEARBY, WHOLE_PARK } from './mapCamera';
import { markerPictures } from './markerKinds';
import type { MapMarker } from './markers';
import { getCategoryOfPin, getPinPress } from './pinPress';
import { useChosenPin } from './useChosenPin';

type Props = {
  markers: MapMarker[];
  /** Whether the map belongs to one page and shows only its place. */
  isPage: boolean;
  /** Distance from the top of the map to the sheet, in points, when the sheet is not moving. */
  sheetTop: number;
  container: SheetContainer;
};

/** The sheet covers the lower half when the map opens. */
const startAt = (position: Position, zoom: number) =>
  lookAt(position, zoom, DISPLAY_HEIGHT / 2, DISPLAY_HEIGHT);

/** The map of the park with its pins and the visitor's position. */
export function ParkMapView({ markers, isPage, sheetTop, container }: Props) {
  const dispatch = useAppDispatch();
  const category = useAppSelector(showSelector.categories);
  const visitor = useVisitor();
  const [chosen, choose] = useChosenPin(markers, container);
  const map = useRef<ParkMapHandle>(null);
  const height = useRef(DISPLAY_HEIGHT);
  /** Whether the visitor has touched the map or chosen a pin. */
  const isTouched = useRef(false);
  const [first] = markers;
  const [start] = useState(() =>
    isPage && first ? startAt(first.position, NEARBY) : startAt(parkCentre, WHOLE_PARK),
  );

  const fly = (to: Position, zoom: number, duration: number) =>
    map.current?.flyTo(lookAt(to, zoom, sheetTop, height.current), duration);

  const press = async (id: string) => {
    const marker = markers.find((one) => one.id === id);
    if (!marker) return;
    isTouched.current = true;
    const view = await map.current?.getView().catch(() => undefined);
    fly(marker.position, Math.max(view?.zoom ?? NEARBY, NEARBY), 1000);
    const about = getPinPress(isPage ? getCategoryOfPin(marker.kind) : category);
    about?.report(marker.title, Boolean(visitor));
    choose(id);
    if (about) dispatch(appLinkRequest(about.getScene(id)));
  };

  useInitialMoves({ first, isPage, visitor, isTouched, fly });
  useFollowSheet(sheetTop, map);

  const [lowest = 0] = isPage ? SNAP_POINTS_PAGE : SNAP_POINTS;
  return (
    <View
      style={StyleSheet.absoluteFill}
      onStartShouldSetResponderCapture={() => {
        isTouched.current = true;
        return false;
      }}
      onLayout={({ nativeEvent }) => (height.current = nativeEvent.layout.height)}
    >
      <ParkMap
        ref={map}
        start={start}
        visitor={visitor}
        onPinPress={(id) => void press(id)}
        pins={markers.map(({ id, title, position, kind }) => ({
          id,
          position,
          label: title,
          active: id === chosen,
          picture: markerPictures[kind][id === chosen ? 1 : 0],
        }))}
      />
      {visitor && (
        <MapButton
          titleId="MAP_MY_POSITION"
          picture={images.returnToLocation}
          width={55}
          onPress={() => fly(visitor, WHOLE_PARK, 500)}
          style={{ bottom: lowest as `${number}%` }}
        />
      )}
    </View>
  );
}

type InitialMoves = Pick<Props, 'isPage'> & {
  first: MapMarker | undefined;
  visitor: Position | null;
  isTouched: RefObject<boolean>;
  fly: (to: Position, zoom: number, duration: number) => void;
};

/**
 * Moves the map when the sheet moves, so that the same place stays in the middle of the visible
 * part.
 */
function useFollowSheet(top: number, map: RefObject<ParkMapHandle | null>) {
  const last = useRef(top);
  useEffect(() => {
    const before = last.current;
    last.current = top;
    if (before === top) return;
    const follow = async () => {
      const view = await map.current?.getView();
      if (view) map.current?.flyTo(followSheet(view, before, top), 300);
    };
    follow().catch(() => undefined);
  }, [top, map]);
}

/**
 * Moves the map to the place of its page when that has loaded, or once to the visitor. The position
 * can come late: then the map stays where the visitor has moved it.
 */
function useInitialMoves({ first, isPage, visitor, isTouched, fly }: InitialMoves) {
  const latest = useRef(fly);
  useEffect(() => {
    latest.current = fly;
  });

  useEffect(() => {
    if (!isPage || !first?.position.latitude || !first.position.longitude) return;
    const timer = setTimeout(() => latest.current(first.position, NEARBY, 1000), 500);
    return () => clearTimeout(timer);
  }, [isPage, first]);

  const [found, setFound] = useState<Position | null>(null);
  if (visitor && !found) setFound(visitor);
  useEffect(() => {
    if (found && !isPage && !isTouched.current) latest.current(found, WHOLE_PARK, 500);
  }, [found, isPage, isTouched]);
}
