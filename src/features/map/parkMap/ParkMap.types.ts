import type { ReactNode, Ref } from 'react';

import type { Position } from '@/platform/position.types';
import type { ImageConfig } from '@/ui/images/images';

/** `zoom` as map providers count it: one more is twice as near. */
export type MapView = { centre: Position; zoom: number };

export type MapPin = {
  id: string;
  position: Position;
  picture: ImageConfig;
  /** In front of the others. */
  active: boolean;
  /** For those who cannot see it. */
  label: string;
};

export type ParkMapHandle = {
  /** What the visitor looks at now; nothing while the map is not ready. */
  getView: () => Promise<MapView | undefined>;
  flyTo: (view: MapView, duration: number) => void;
};

export type ParkMapProps = {
  ref?: Ref<ParkMapHandle>;
  /** What it shows first; it always looks the same way. */
  start: MapView;
  pins: readonly MapPin[];
  onPinPress: (id: string) => void;
  /** Where the visitor stands, while that is known. */
  visitor: Position | null;
};

/** The map of the park under a visitor's fingers. */
export type ParkMapType = (props: ParkMapProps) => ReactNode;
