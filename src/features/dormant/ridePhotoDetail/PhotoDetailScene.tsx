import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { getTextWithPlaceholder } from '@/core/language/getText';
import { useGetText } from '@/core/language/useGetText';
import { useAppSelector } from '@/core/store/hooks';
import type { RidePhoto } from '@/features/ridephotos/photos/assembleRidePhotos';
import { PhotoFacts, toPhotoName } from '@/features/ridephotos/photos/PhotoFacts';
import { getDaysToSave } from '@/features/ridephotos/photos/ridePhotoHelpers';
import { usePhotoActions } from '@/features/ridephotos/photos/usePhotoActions';
import { ridePhotosSelector } from '@/features/ridephotos/ridePhotosSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextPlain } from '@/ui/text/TextPlain';

import { CircleButton } from './CircleButton';
import { DetailPage } from './DetailPage';
import { PurchasePhotoOptions } from './PurchasePhotoOptions';

/** Shows one ride photo, with buttons to save, share or buy it. */
export function PhotoDetailScene({ route }: SceneProps<'GALLERY_RIDE_PHOTOS_DETAIL_SCENE'>) {
  const navigation = useNavigation();
  const photo = useAppSelector(ridePhotosSelector.ridePhotos).find(
    ({ imageCode }) => imageCode === route.params.id,
  );
  const isGone = !photo;
  useEffect(() => {
    if (isGone) navigation.goBack();
  }, [isGone, navigation]);
  if (!photo) return null;

  const { previewUrl, downloadUrl, imageCode } = photo;
  return (
    <DetailPage titleId="AppRidePhotosPhotoDetailHeader">
      {!downloadUrl && <TimeLeft photo={photo} />}
      <View style={styles.frame}>
        <ImgNetwork url={downloadUrl ?? previewUrl} accessibilityLabel={toPhotoName(photo)} />
        {!downloadUrl && (
          <Img aria-hidden imageConfig={images.watermark} style={styles.watermark} />
        )}
      </View>
      <PhotoFacts photo={photo} style={styles.facts} />
      {downloadUrl ? (
        <PhotoActions photo={photo} />
      ) : (
        <PurchasePhotoOptions imageCode={imageCode} isVideo={false} />
      )}
    </DetailPage>
  );
}

type Props = { photo: RidePhoto };

function TimeLeft({ photo }: Props) {
  const days = getDaysToSave(photo);
  const text = getTextWithPlaceholder(useGetText(), 'AppRidePhotosWatermarkInfoText', 'days', days);
  return (
    <View style={styles.timeLeft}>
      <TextPlain bold center text={text} />
      <Img gold aria-hidden imageConfig={images.decorFleurDown} />
    </View>
  );
}

function PhotoActions({ photo }: Props) {
  const getText = useGetText();
  const { save, share } = usePhotoActions(photo);
  return (
    <View style={styles.actions}>
      <CircleButton
        icon="save2022"
        name={getText('EditSaveButton')}
        width={80}
        height={80}
        trackValues={{ CTAname: 'Archive photo' }}
        onPress={save}
      />
      <CircleButton
        icon="sharePaperPlane"
        name={getText('AppRidePhotoShareTitle')}
        width={80}
        height={80}
        trackValues={{ CTAname: 'Save and send' }}
        onPress={share}
      />
    </View>
  );
}

const SIDE = 240;

const styles = StyleSheet.create({
  timeLeft: { alignItems: 'center', gap: 10 },
  frame: {
    width: SIDE,
    height: SIDE,
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
  },
  watermark: { position: 'absolute', width: SIDE, height: 100 },
  facts: { width: SIDE },
  actions: { flexDirection: 'row', gap: 20 },
});
