import { StyleSheet, View } from 'react-native';

import { useEqualSelector } from '@/core/store/hooks';
import { photoVersion } from '@/features/ridephotos/photos/ridePhotoHelpers';
import { ridePhotosSelector } from '@/features/ridephotos/ridePhotosSlice';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { PhotoCarousel } from './PhotoCarousel';
import { ScanPhotoButton } from './ScanPhotoButton';

/** The ride photos, and a button to scan more. */
export function PhotoList() {
  const photos = useEqualSelector(ridePhotosSelector.ridePhotos);
  return (
    <View style={styles.list}>
      <ScanPhotoButton />
      {photos.length > 0 ? (
        // Mounts again when the list changes, so that it starts at the new photo.
        <PhotoCarousel key={photos.map(photoVersion).join()} photos={photos} />
      ) : (
        <NoPhotos />
      )}
    </View>
  );
}

const NoPhotos = () => (
  <View style={styles.empty}>
    <TextPlain center font={font} textId="AppRidePhotosGalleryEmptyQRDecription" />
    <View style={styles.rule} />
    <TextPlain center font={font} textId="AppRidePhotosGalleryGDPR" />
  </View>
);

const font = { fontSize: 15, lineHeight: 20 };

const styles = StyleSheet.create({
  list: { paddingTop: 24 },
  empty: { gap: 20, paddingTop: 24, paddingHorizontal: 40 },
  rule: { height: 1, backgroundColor: colors.identity.gold, opacity: 0.4 },
});
