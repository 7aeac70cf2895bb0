import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Carousel } from '@/ui/carousel/Carousel';
import { PassCarouselPagination } from '@/ui/carousel/PassCarouselPagination';
import { useFrontItem } from '@/ui/carousel/useFrontItem';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { getPictures, type ContentPage } from './contentPage';
import { GalleryImage } from './GalleryImage';

type MediaGalleryProps = {
  page?: ContentPage;
  /** Shows only the first picture, and higher. */
  single?: boolean;
};

const MAX_PICTURES = 100;

/** A page may show the same picture twice. */
const keyOf = (url: string, index: number) => `${index} ${url}`;

/** The pictures of a content page, side by side. */
export const MediaGallery = memo(function MediaGallery({ page = {}, single }: MediaGalleryProps) {
  const pictures = getPictures(page).slice(0, MAX_PICTURES);
  const front = useFrontItem(pictures, keyOf);
  const [first] = pictures;
  const name = page.pageTitle || page.title || '';
  const idOf = (index: number) => `${page.id}|${index}`;

  if (!first) return <View style={styles.empty} />;
  if (single) return <GalleryImage single id={idOf(0)} url={first} name={name} />;
  return (
    <View>
      <Carousel
        items={pictures}
        itemWidth={DISPLAY_WIDTH}
        height={230}
        keyOf={keyOf}
        front={front}
        renderItem={(url, index) => (
          <GalleryImage
            id={idOf(index)}
            url={url}
            name={`${name} ${index + 1}/${pictures.length}`}
          />
        )}
      />
      <PassCarouselPagination index={front.index} total={pictures.length} style={styles.dots} />
    </View>
  );
});

const styles = StyleSheet.create({
  empty: { width: DISPLAY_WIDTH, height: 100 },
  dots: { height: 40 },
});
