import { StyleSheet, View } from 'react-native';

import { findFace } from './carouselFaces';
import type { CarouselItem } from './carouselItems';
import { ABOVE_CARDS, ABOVE_TICKETS } from './carouselSizes';
import type { FaceProps } from './faceProps';

type Props = Omit<FaceProps, 'item' | 'itemHeight'> & {
  item: CarouselItem | undefined;
  isCard: boolean;
};

/** Renders an item of a stack with the component for its type. */
export function RenderedPass({ item, isCard, ...place }: Props) {
  const found = item && findFace(item);
  if (!found) return <View />;
  const { Face, height } = found;
  return (
    <View
      style={[
        styles.box,
        { width: place.itemWidth, paddingTop: isCard ? ABOVE_CARDS : ABOVE_TICKETS },
      ]}
    >
      <Face {...place} item={item} itemHeight={height} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', pointerEvents: 'box-none' } });
