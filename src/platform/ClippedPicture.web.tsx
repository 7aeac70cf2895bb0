import { Image, View } from 'react-native';

import type { ClippedPictureType } from './ClippedPicture.types';

/** Uses CSS: the SVG package would make the page much larger. */
export const ClippedPicture: ClippedPictureType = ({
  source,
  path,
  width,
  height,
  pictureHeight,
  color,
}) => (
  <div style={{ width, height, overflow: 'hidden', clipPath: `path("${path}")` }}>
    <View style={{ backgroundColor: color }}>
      <Image
        source={typeof source === 'string' ? { uri: source } : source}
        resizeMode="cover"
        style={{ width, height: pictureHeight }}
      />
    </View>
  </div>
);
