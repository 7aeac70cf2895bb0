import { useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useAppSelector } from '@/core/store/hooks';
import type { RidePhoto } from '@/features/ridephotos/photos/assembleRidePhotos';
import { getRoundedDaysLeft } from '@/features/ridephotos/photos/ridePhotoHelpers';
import { ridePhotosSelector } from '@/features/ridephotos/ridePhotosSlice';
import { NumberPagination } from '@/ui/carousel/NumberPagination';
import { Pager, type PagerHandle } from '@/ui/carousel/Pager';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { PhotoItem } from './PhotoItem';

/** Rotation of the neighbouring photos, whose edges stay visible. */
const TURN_DEGREES = 5;

const placeOn = (screenWidth: number) => (progress: number) => {
  'worklet';
  const shift = 0.78 * screenWidth;
  return {
    zIndex: Math.round(20 - 10 * Math.min(Math.abs(progress), 1)),
    transform: [{ translateX: shift * progress }, { rotate: `${TURN_DEGREES * progress}deg` }],
  };
};

const keyOf = ({ imageCode }: RidePhoto) => imageCode;

/** Carousel of photos, with a countdown of the days left to save the one in front. */
export function PhotoCarousel({ photos }: { photos: readonly RidePhoto[] }) {
  const newest = useAppSelector(ridePhotosSelector.newRidePhotoIndex);
  const { width } = useWindowDimensions();
  const place = useMemo(() => placeOn(width), [width]);
  const [start] = useState(newest);
  const [front, setFront] = useState(start);
  const pager = useRef<PagerHandle>(null);
  return (
    <View>
      <View style={styles.countdown}>
        <TextPlain
          center
          size="intermediate"
          textId="TourPhotosCountdownText"
          color={colors.identity.shopButtonGrey}
        />
        <Heading
          center
          size="xl"
          role={undefined}
          color={colors.identity.shopGrey}
          title={String(getRoundedDaysLeft(photos[front]) ?? '?')}
          style={styles.days}
        />
        <TextPlain
          center
          size="intermediate"
          textId="TourPhotosCountdownDay"
          color={colors.identity.shopButtonGrey}
        />
        <Img gold aria-hidden imageConfig={images.decorFleurDown} style={styles.fleur} />
      </View>
      <Pager
        ref={pager}
        items={photos}
        keyOf={keyOf}
        pageWidth={width}
        startIndex={start}
        place={place}
        onFront={setFront}
        style={{ width, height: 400 }}
        renderItem={(photo, index) => <PhotoItem photo={photo} isFront={index === front} />}
      />
      <NumberPagination
        index={front}
        count={photos.length}
        onMove={(index) => pager.current?.scrollTo(index)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  countdown: { alignItems: 'center', marginTop: 16 },
  days: { marginTop: -6, marginBottom: -2 },
  fleur: { marginTop: 4, marginBottom: 10 },
});
