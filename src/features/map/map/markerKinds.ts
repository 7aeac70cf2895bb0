/* eslint-disable @typescript-eslint/no-require-imports -- Metro packages a picture where it is required. */
import type { ImageSourcePropType } from 'react-native';

import { isOfKind, type PlaceKind } from '@/features/park/places/placeKinds';
import type { ImageConfig } from '@/ui/images/images';

const pin = (image: ImageSourcePropType): ImageConfig => ({ image, width: 44, height: 56 });

/** The pictures of each kind of pin: normal and selected. */
export const markerPictures = {
  ride: [
    pin(require('@/img/map/pin-inactive-ride.png')),
    pin(require('@/img/map/pin-active-ride.png')),
  ],
  game: [
    pin(require('@/img/map/pin-inactive-game.png')),
    pin(require('@/img/map/pin-active-game.png')),
  ],
  food: [
    pin(require('@/img/map/pin-inactive-food.png')),
    pin(require('@/img/map/pin-active-food.png')),
  ],
  star: [
    pin(require('@/img/map/pin-inactive-star.png')),
    pin(require('@/img/map/pin-active-star.png')),
  ],
  icecream: [
    pin(require('@/img/map/pin-inactive-ice.png')),
    pin(require('@/img/map/pin-active-ice.png')),
  ],
  toilet: [
    pin(require('@/img/map/pin-inactive-toilets.png')),
    pin(require('@/img/map/pin-active-toilets.png')),
  ],
  information: [
    pin(require('@/img/map/pin-inactive-info.png')),
    pin(require('@/img/map/pin-active-info.png')),
  ],
  ATM: [
    pin(require('@/img/map/pin-inactive-atm.png')),
    pin(require('@/img/map/pin-active-atm.png')),
  ],
  recycling: [
    pin(require('@/img/map/pin-inactive-recycle.png')),
    pin(require('@/img/map/pin-active-recycle.png')),
  ],
  shop: [
    pin(require('@/img/map/pin-inactive-shop.png')),
    pin(require('@/img/map/pin-active-shop.png')),
  ],
  entry: [
    pin(require('@/img/map/pin-inactive-entrance.png')),
    pin(require('@/img/map/pin-active-entrance.png')),
  ],
  bagage: [
    pin(require('@/img/map/pin-inactive-lugage.png')),
    pin(require('@/img/map/pin-active-lugage.png')),
  ],
  place: [
    pin(require('@/img/map/pin-inactive-place.png')),
    pin(require('@/img/map/pin-active-place.png')),
  ],
  scene: [
    pin(require('@/img/map/pin-inactive-scene.png')),
    pin(require('@/img/map/pin-active-scene.png')),
  ],
  tickets: [
    pin(require('@/img/map/pin-inactive-tickets.png')),
    pin(require('@/img/map/pin-active-tickets.png')),
  ],
  stall: [
    pin(require('@/img/map/pin-inactive-stalls.png')),
    pin(require('@/img/map/pin-active-stall.png')),
  ],
  /** Used when the kind is not known. */
  location: [
    pin(require('@/img/map/pin-inactive-shop.png')),
    pin(require('@/img/map/pin-inactive-shop.png')),
  ],
} satisfies Record<string, [atRest: ImageConfig, chosen: ImageConfig]>;

export type MarkerKind = keyof typeof markerPictures;

/** A place of several kinds gets the pin of the first match. */
const kinds: readonly PlaceKind[] = [
  'icecream',
  'toilet',
  'information',
  'ATM',
  'recycling',
  'shop',
  'entry',
  'bagage',
  'place',
  'scene',
  'tickets',
  'stall',
];

/** Rides, restaurants and events are recognised by fields that only they have. */
export function getMarkerKind(place: { keywords?: readonly string[] }): MarkerKind {
  if ('isGame' in place) return place.isGame ? 'game' : 'ride';
  if ('menus' in place) return 'food';
  if ('showTimes' in place) return 'star';
  return kinds.find((kind) => isOfKind(place, kind)) ?? 'location';
}
