import { StyleSheet, View } from 'react-native';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { photoVersion } from '@/features/ridephotos/photos/ridePhotoHelpers';
import { onForegroundUpdateRidePhotosRequest } from '@/features/ridephotos/ridePhotoActions';
import { ridePhotosSelector } from '@/features/ridephotos/ridePhotosSlice';
import { useIsOnItsWay } from '@/server/requests/answerOrder';
import { RetryButton } from '@/ui/buttons/RetryButton';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { PhotoCarousel } from './PhotoCarousel';
import { ScanPhotoButton } from './ScanPhotoButton';

/** The ride photos, and a button to scan more. */
export function PhotoList() {
  const photos = useEqualSelector(ridePhotosSelector.ridePhotos);
  const isLoaded = useStored(persistentStorage.lastUpdatedRidePhotos) !== null;
  const noPhotos = isLoaded ? <NoPhotos /> : <NotLoaded />;
  return (
    <View style={styles.list}>
      <ScanPhotoButton />
      {photos.length > 0 ? (
        // Mounts again when the list changes, so that it starts at the new photo.
        <PhotoCarousel key={photos.map(photoVersion).join()} photos={photos} />
      ) : (
        noPhotos
      )}
    </View>
  );
}

/** The member may have photos, so do not say how to get the first one. */
function NotLoaded() {
  const dispatch = useAppDispatch();
  const isLoading = useIsOnItsWay('ridePhotos');
  return (
    <View style={styles.empty}>
      <TextPlain center font={font} textId={isLoading ? 'LOADING_TEXT' : 'RidePhotosNotLoaded'} />
      {!isLoading && (
        <RetryButton onPress={() => dispatch(onForegroundUpdateRidePhotosRequest(true))} />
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
