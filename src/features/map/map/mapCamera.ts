import type { MapView } from '@/features/map/parkMap/ParkMap.types';
import type { Position } from '@/platform/position.types';

import { toPointsPerMetre, toPosition, toSpot } from './mapPlane';

/** Zoom levels: the whole park, and one place with its neighbours. */
export const WHOLE_PARK = 16.92;
export const NEARBY = 18;

/** Height of the header that covers the top of the map, in points. */
const HEADER_HEIGHT = 70;

const moveUp = ({ centre, zoom }: MapView, points: number): MapView => {
  const { right, up } = toSpot(centre);
  return { centre: toPosition({ right, up: up - points / toPointsPerMetre(zoom) }), zoom };
};

/**
 * The view that shows a position in the middle of the part not covered by the sheet. `sheetTop` is
 * the distance from the top of the map to the sheet and `height` the height of the map, in points.
 */
export const lookAt = (position: Position, zoom: number, sheetTop: number, height: number) =>
  moveUp({ centre: position, zoom }, (height - sheetTop - HEADER_HEIGHT) / 2);

/** Keeps the same position in the middle of the visible part after the sheet has moved. */
export const followSheet = (view: MapView, topBefore: number, top: number) =>
  moveUp(view, (topBefore - top) / 2);
