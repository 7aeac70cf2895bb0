import { StyleSheet, View } from 'react-native';

import { isIos } from '@/core/config/buildConfig';
import { getTextWithPlaceholder } from '@/core/language/getText';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { RidePhoto } from '@/features/ridephotos/photos/assembleRidePhotos';
import { PhotoFacts } from '@/features/ridephotos/photos/PhotoFacts';
import { getDaysToSave } from '@/features/ridephotos/photos/ridePhotoHelpers';
import {
  saveRidePhotosMediaToCameraRollRequest,
  shareRidePhotosMediaRequest,
} from '@/features/ridephotos/ridePhotoActions';
import { ridePhotosSelector } from '@/features/ridephotos/ridePhotosSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { CircleButton } from './CircleButton';
import { DetailPage } from './DetailPage';
import { FilmPlayer } from './FilmPlayer';
import { PurchasePhotoOptions } from './PurchasePhotoOptions';

/** Shows one video from a ride, with buttons to save, share or buy it. */
export function VideoDetailsScene({
  route,
}: SceneProps<'GALLERY_RIDE_PHOTOS_VIDEO_DETAILS_SCENE'>) {
  const video = useAppSelector(ridePhotosSelector.ridePhotos).find(
    ({ imageCode }) => imageCode === route.params.id,
  );
  if (!video) return null;
  return (
    <DetailPage titleId="AppRidePhotosPhotoVideoDetailHeader">
      {video.downloadUrl ? (
        <OpenVideo video={video} url={video.downloadUrl} />
      ) : (
        <LockedVideo video={video} />
      )}
    </DetailPage>
  );
}

type Props = { video: RidePhoto };

function OpenVideo({ video, url }: Props & { url: string }) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const days = getDaysToSave(video);
  return (
    <>
      <TextPlain
        bold
        white
        center
        style={styles.pill}
        text={getTextWithPlaceholder(getText, 'AppRidePhotosGallerySaveBefore', 'days', days)}
      />
      <PhotoFacts photo={video} style={styles.facts} />
      <FilmPlayer url={url} previewUrl={video.previewUrl} />
      <View style={styles.actions}>
        <CircleButton
          icon="saveNew"
          name={getText('EditSaveButton')}
          width={80}
          height={80}
          onPress={() =>
            dispatch(saveRidePhotosMediaToCameraRollRequest(url, video.imageCode, true))
          }
        />
        <CircleButton
          icon={isIos() ? 'shareIos' : 'shareAndroid'}
          name={getText('AppRidePhotoVideoShareTitle')}
          width={80}
          height={80}
          onPress={() => dispatch(shareRidePhotosMediaRequest(url, video.imageCode, true))}
        />
      </View>
    </>
  );
}

function LockedVideo({ video }: Props) {
  const days = getDaysToSave(video);
  const text = getTextWithPlaceholder(useGetText(), 'AppRidePhotosWatermarkInfoText', 'days', days);
  return (
    <>
      <TextPlain center text={text} />
      <PhotoFacts photo={video} style={styles.facts} />
      <View style={styles.frame}>
        <ImgNetwork url={video.previewUrl} />
        <Img
          aria-hidden
          imageConfig={images.watermark}
          resizeMode="contain"
          style={styles.watermark}
        />
      </View>
      <PurchasePhotoOptions isVideo imageCode={video.imageCode} />
    </>
  );
}

const styles = StyleSheet.create({
  pill: {
    paddingVertical: 8,
    paddingHorizontal: 20,
    borderRadius: 18,
    backgroundColor: colors.identity.shopButtonGrey,
  },
  facts: { alignSelf: 'stretch' },
  actions: { flexDirection: 'row', gap: 20 },
  frame: { width: DISPLAY_WIDTH - 48, height: 218, overflow: 'hidden', borderRadius: 8 },
  watermark: { position: 'absolute', width: '100%', height: '100%' },
});
