import { ClipPath, G, Image, Path, Svg } from 'react-native-svg';

import type { ClippedPictureType } from './ClippedPicture.types';

export const ClippedPicture: ClippedPictureType = ({
  source,
  path,
  width,
  height,
  pictureHeight,
  color,
}) => (
  <Svg width={width} height={height}>
    <ClipPath id="outline">
      <Path d={path} />
    </ClipPath>
    <G clipPath="url(#outline)">
      <Path d={path} fill={color} />
      <Image
        href={source}
        width={width}
        height={pictureHeight}
        preserveAspectRatio="xMidYMid slice"
      />
    </G>
  </Svg>
);
