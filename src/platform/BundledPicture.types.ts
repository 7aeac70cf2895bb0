import type { ComponentType } from 'react';
import type { ImageProps } from 'react-native';

export type BundledPictureProps = Omit<ImageProps, 'onLoad' | 'onError'> & {
  onLoad?: () => void;
  onError?: () => void;
};

/** A picture that is packaged with the app. Browsers know the modes "cover", "contain" and "stretch". */
export type BundledPictureType = ComponentType<BundledPictureProps>;
