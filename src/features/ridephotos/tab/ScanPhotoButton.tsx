import { StyleSheet } from 'react-native';

import { showAlert } from '@/core/alerts/alerts';
import { requestCameraPermission } from '@/core/alerts/devicePermissions';
import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { ridePhotoScenes } from '@/navigation/scenes/ridePhotoScenes';
import { Button } from '@/ui/buttons/Button';

/** Opens the scanner after asking for camera permission. */
export function ScanPhotoButton() {
  const dispatch = useAppDispatch();
  const open = async () => {
    if (await requestCameraPermission()) {
      dispatch(appLinkRequest(ridePhotoScenes.getRidePhotosScanPhotoScene(false)));
      return;
    }
    await showAlert({
      title: 'RidePhotosPermissionMissingTitle',
      text: 'RidePhotosPermissionMissingText',
    });
  };
  return (
    <Button
      type="qr"
      titleId="TourPhotosScanQRLabel"
      outerStyle={styles.place}
      style={styles.button}
      onPress={open}
    />
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center' },
  button: { width: 256 },
});
