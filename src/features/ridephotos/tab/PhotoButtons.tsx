import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import type { RidePhoto } from '@/features/ridephotos/photos/assembleRidePhotos';
import { usePhotoActions } from '@/features/ridephotos/photos/usePhotoActions';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';

/** Buttons to save and share a photo. */
export function PhotoButtons({ photo }: { photo: RidePhoto }) {
  const getText = useGetText();
  const { save, share } = usePhotoActions(photo);
  const shareText = photo.isVideo ? 'AppRidePhotoVideoShareTitle' : 'AppRidePhotoShareTitle';
  return (
    <View style={styles.row}>
      <ButtonWrapper aria-label={getText('EditSaveButton')} style={styles.button} onPress={save}>
        <Img gold imageConfig={images.save2022} />
      </ButtonWrapper>
      <ButtonWrapper aria-label={getText(shareText)} style={styles.button} onPress={share}>
        <Img gold imageConfig={images.sharePaperPlane} />
      </ButtonWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  /** Large enough to press with wet fingers. */
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
