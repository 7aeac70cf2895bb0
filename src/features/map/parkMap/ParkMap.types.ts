import type { ReactNode, Ref } from 'react';

import type { Position } from '@/platform/position.types';
import type { ImageConfig } from '@/ui/images/images';

/** `zoom` is the level that map providers use: each level doubles the scale. */
export type MapView = { centre: Position; zoom: number };

export type MapPin = {
  id: string;
  position: Position;
  picture: ImageConfig;
  /** Selected. Android and browsers show this pin in front of the others. */
  active: boolean;
  /** Read out by screen readers. */
  label: string;
};

export type ParkMapHandle = {
  /** The part that the map shows now; undefined until the map is ready. */
  getView: () => Promise<MapView | undefined>;
  flyTo: (view: MapView, duration: number) => void;
};

type ParkMapProps = {
  ref?: Ref<ParkMapHandle>;
  /** The part shown at first. On phones, visitors can turn the map. `flyTo` turns it back. */
  start: MapView;
  pins: readonly MapPin[];
  onPinPress: (id: string) => void;
  /** The position of the visitor, if known. */
  visitor: Position | null;
};

/** The map of the park. */
export type ParkMapType = (props: ParkMapProps) => ReactNode;
