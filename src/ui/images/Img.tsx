import deepEqual from 'fast-deep-equal/react';
import { memo, type ReactNode, useMemo } from 'react';
import {
  Animated,
  type ColorValue,
  ImageBackground,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { BundledPicture } from '@/platform/BundledPicture';
import type { BundledPictureProps } from '@/platform/BundledPicture.types';
import { colors } from '@/ui/theme/colors';
import { isMoving } from '@/ui/theme/isMoving';

import type { ImageConfig } from './images';

type Props = Omit<
  BundledPictureProps,
  'source' | 'width' | 'height' | 'tintColor' | 'style' | 'children'
> & {
  imageConfig: ImageConfig | undefined;
  /** The width to draw at; the height follows from the picture's proportions. */
  width?: number;
  tintColor?: ColorValue;
  /** Tints the picture in the park's gold and overrides `tintColor`. */
  gold?: boolean;
  /** May hold values of React Native's `Animated`, but only without children. */
  style?: Animated.WithAnimatedValue<StyleProp<ImageStyle>>;
  /** The style of the box around picture and children. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Drawn on top of the picture. */
  children?: ReactNode;
};

const MovingPicture = Animated.createAnimatedComponent(BundledPicture);

/** Draws a picture from `images`. */
export const Img = memo(function Img({
  imageConfig,
  width = 0,
  tintColor,
  gold = false,
  style,
  containerStyle,
  children,
  ...rest
}: Props) {
  const size = useMemo(
    () => sizeStyle(imageConfig?.width ?? 0, imageConfig?.height ?? 0, width),
    [imageConfig?.width, imageConfig?.height, width],
  );
  const tint = useMemo(() => {
    const color = gold ? colors.identity.gold : tintColor;
    return color ? { tintColor: color } : undefined;
  }, [gold, tintColor]);

  if (!imageConfig?.image) return null;

  if (children) {
    const still = style as StyleProp<ImageStyle>;
    return (
      <ImageBackground
        {...rest}
        source={imageConfig.image}
        style={[size, still as StyleProp<ViewStyle>, containerStyle]}
        imageStyle={[size, still, tint]}
      >
        {children}
      </ImageBackground>
    );
  }
  const Drawn = isMoving(style) ? MovingPicture : BundledPicture;
  return (
    <Drawn
      {...rest}
      source={imageConfig.image}
      style={[size, style as StyleProp<ImageStyle>, tint]}
    />
  );
}, deepEqual);

/** A side of 0 is set by the caller's style, so there are no proportions to keep. */
const sizeStyle = (designWidth: number, designHeight: number, width: number): ImageStyle => {
  if (designWidth && designHeight && width) {
    return { width, height: (width * designHeight) / designWidth };
  }
  return {
    ...(designWidth && { width: designWidth }),
    ...(designHeight && { height: designHeight }),
  };
};
