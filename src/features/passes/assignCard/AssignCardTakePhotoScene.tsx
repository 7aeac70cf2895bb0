import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { showAlert } from '@/core/alerts/alerts';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { PhotoCamera } from '@/platform/photoCamera';
import type { PhotoCameraHandle } from '@/platform/photoCamera.types';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { useCameraPermission } from '@/ui/scanner/useCameraPermission';
import { useIsAppActive } from '@/ui/scanner/useIsAppActive';
import { Spinner } from '@/ui/spinner/Spinner';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { setAssignCardPhotoPath } from './assignCardSlice';
import { AssignSheet } from './AssignSheet';

/** Takes the photo that park staff compare with the card holder. */
export function AssignCardTakePhotoScene() {
  // The photo stays in the app's own folder, so it needs no other permission.
  const mayTake = useCameraPermission();
  // Some phones cannot run two cameras at once.
  const isInFront = useIsFocused();
  const isAppActive = useIsAppActive();
  return (
    <AssignSheet>
      <View style={styles.screen}>
        <SceneBackground />
        {mayTake && isInFront && isAppActive && <Camera />}
        {mayTake === false && (
          <TextPlain
            center
            size="large"
            textId="AssignCardSelfNeedPermission"
            color={colors.identity.shopGrey}
          />
        )}
      </View>
    </AssignSheet>
  );
}

function Camera() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const camera = useRef<PhotoCameraHandle>(null);
  const [isReady, setReady] = useState(false);
  const [isBusy, setBusy] = useState(false);
  const take = async () => {
    setBusy(true);
    try {
      const photo = await camera.current?.takePhoto();
      // The user may have closed the camera in the meantime.
      if (!navigation.isFocused()) return;
      if (photo) {
        dispatch(setAssignCardPhotoPath(photo));
        navigation.goBack();
        return;
      }
    } catch (error) {
      console.log('Could not take the photo', error);
      if (navigation.isFocused()) void showAlert({ text: 'ErrorTextGeneric' });
    }
    setBusy(false);
  };
  return (
    <>
      <PhotoCamera ref={camera} onReady={() => setReady(true)} />
      <View style={[styles.shutter, { bottom: bottom + 35 }]}>
        {isBusy && <Spinner size={SHUTTER} />}
        {isReady && !isBusy && (
          <ButtonWrapper
            aria-label={getText('AssignCardAddPhotoTapHere')}
            onPress={() => void take()}
          >
            <Img imageConfig={images.capturePhotoButton} />
          </ButtonWrapper>
        )}
      </View>
    </>
  );
}

/** The width of the button, in points. */
const SHUTTER = 70;

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', paddingHorizontal: 30 },
  shutter: { position: 'absolute', alignSelf: 'center' },
});
