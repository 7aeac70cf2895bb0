import { memo, useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import type { RidePhoto } from '@/features/ridephotos/photos/assembleRidePhotos';
import { PhotoFacts, toPhotoName } from '@/features/ridephotos/photos/PhotoFacts';
import { useOutOfReach } from '@/platform/keyboardAccess';
import { nativeDriver } from '@/platform/nativeDriver';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { PhotoButtons } from './PhotoButtons';

type Props = { photo: RidePhoto; isFront: boolean };

/** One photo with its ride and time, and buttons to save and share it. */
export const PhotoItem = memo(function PhotoItem({ photo, isFront }: Props) {
  const { previewUrl, downloadUrl, isVideo } = photo;
  const row = useRef<View>(null);
  const outOfReach = useOutOfReach(row, !isFront);
  return (
    <View style={styles.card}>
      <View style={styles.frame}>
        <ImgNetwork
          url={isVideo ? previewUrl : downloadUrl || previewUrl}
          fallbackSource={previewUrl}
          accessibilityLabel={toPhotoName(photo)}
          transition={200}
        />
        {!downloadUrl && (
          <Img
            aria-hidden
            imageConfig={images.watermark}
            resizeMode="contain"
            style={styles.watermark}
          />
        )}
      </View>
      <Animated.View
        ref={row}
        {...outOfReach}
        style={[styles.row, !isFront && styles.outOfReach, { opacity: useFade(isFront) }]}
      >
        <View style={styles.facts}>
          <PhotoFacts photo={photo} />
          {!downloadUrl && <TextPlain size="tiny" textId="RidePhotoLocked" />}
        </View>
        {downloadUrl && <PhotoButtons photo={photo} />}
      </Animated.View>
    </View>
  );
});

/** Opacity: 1 for the photo in front, 0 for its neighbours. */
function useFade(isFront: boolean) {
  const toValue = isFront ? 1 : 0;
  const [opacity] = useState(() => new Animated.Value(toValue));
  useEffect(() => {
    const easing = Easing.in(Easing.ease);
    Animated.timing(opacity, {
      toValue,
      duration: 300,
      easing,
      useNativeDriver: nativeDriver,
    }).start();
  }, [opacity, toValue]);
  return opacity;
}

const SIDE = 300;

const styles = StyleSheet.create({
  card: { alignSelf: 'center', width: SIDE },
  frame: {
    width: SIDE,
    height: SIDE,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: colors.identity.ivory,
  },
  watermark: { position: 'absolute', top: 60, width: SIDE, height: 180 },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
  outOfReach: { pointerEvents: 'none' },
  facts: { flex: 1 },
});
