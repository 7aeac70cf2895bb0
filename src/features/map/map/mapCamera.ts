import type { MapView } from '@/features/map/parkMap/ParkMap.types';
import type { Position } from '@/platform/position.types';

import { toPointsPerMetre, toPosition, toSpot } from './mapPlane';

/** The whole park, and near enough to a place to see its neighbours. */
export const WHOLE_PARK = 16.92;
export const NEARBY = 18;

/** Room for the header above what is looked at. */
const HEADER = 70;

const moveUp = ({ centre, zoom }: MapView, points: number): MapView => {
  const { right, up } = toSpot(centre);
  return { centre: toPosition({ right, up: up - points / toPointsPerMetre(zoom) }), zoom };
};

/**
 * Looks at a position so that it is in the middle of what the sheet leaves free: `sheetTop` and
 * `height` are those of the sheet and of the whole map, in points.
 */
export const lookAt = (position: Position, zoom: number, sheetTop: number, height: number) =>
  moveUp({ centre: position, zoom }, (height - sheetTop - HEADER) / 2);

/** Keeps what is looked at in the middle when the sheet has come to rest elsewhere. */
export const followSheet = (view: MapView, topBefore: number, top: number) =>
  moveUp(view, (topBefore - top) / 2);
