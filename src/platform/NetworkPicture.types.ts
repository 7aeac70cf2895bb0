import type { ImageProps } from 'expo-image';
import type { ReactElement, ReactNode } from 'react';

type PictureProps = Omit<
  ImageProps,
  'source' | 'contentFit' | 'transition' | 'tintColor' | 'onLoad' | 'onError' | 'children'
> & {
  address: string;
  contentFit?: 'cover' | 'contain';
  /** How long the picture fades in when it has loaded, in milliseconds. */
  transition?: number;
  tintColor?: string;
  onLoad?: (loaded: { source: { width: number; height: number } }) => void;
  onError?: () => void;
  /** Drawn on top of the picture. */
  children?: ReactNode;
};

/**
 * A picture from the network. When the address changes, the old picture disappears at once: in a
 * list, the same view later belongs to another entry.
 */
export type NetworkPictureType = (props: PictureProps) => ReactElement;
