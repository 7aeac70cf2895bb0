import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import { Button } from '@/ui/buttons/Button';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { useSubmit } from '@/ui/forms/useSubmit';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { assignCardSelfRequest, setCardPhotoOnlyRequest } from './assignCardActions';
import { assignCardSelectors, resetAssignCardPhotoPath } from './assignCardSlice';
import { AssignSheet } from './AssignSheet';
import { StepPage } from './StepPage';

/** Shows the photo of the card holder, so that the user can retake or send it. */
export function AssignCardAddPhotoScene() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const photo = useAppSelector(assignCardSelectors.photoPath);
  const { recommendedAction } = useAppSelector(assignCardSelectors.passConfig);
  useEffect(() => () => void dispatch(resetAssignCardPhotoPath()), [dispatch]);

  const openCamera = () => dispatch(appLinkRequest(revurozavaScenes.getAssignCardTakePhotoScene()));
  const send = useSubmit(() =>
    dispatch(
      recommendedAction === 'SET_USER' ? assignCardSelfRequest() : setCardPhotoOnlyRequest(),
    ),
  );
  return (
    <AssignSheet>
      <StepPage
        navTitleId="AssignCardAddPhotoNavTitle"
        titleId="AssignCardAddPhotoTitle"
        bodyId="AssignCardAddPhotoBody"
      >
        <ButtonWrapper
          aria-label={getText(photo ? 'AssignCardAddPhotoRetry' : 'AssignCardAddPhotoTapHere')}
          style={styles.ring}
          onPress={openCamera}
        >
          {photo ? (
            <ImgNetwork url={photo} style={styles.circle} />
          ) : (
            <View style={[styles.circle, styles.empty]}>
              <Img gold imageConfig={images.camera} width={40} />
              <TextPlain caps center gold size="medium" textId="AssignCardAddPhotoTapHere" />
            </View>
          )}
        </ButtonWrapper>
        <View style={styles.foot}>
          {photo && (
            <>
              <ButtonWrapper style={styles.retry} onPress={openCamera}>
                <TextPlain caps center gold textId="AssignCardAddPhotoRetry" />
              </ButtonWrapper>
              <Button titleId="AssignCardAddPhotoButton" onPress={send} />
            </>
          )}
        </View>
      </StepPage>
    </AssignSheet>
  );
}

const SIZE = 200;
const RING = 8;

const styles = StyleSheet.create({
  ring: {
    alignSelf: 'center',
    padding: RING,
    borderRadius: SIZE,
    backgroundColor: colors.context.borderDarkTransparent,
  },
  circle: { width: SIZE, height: SIZE, overflow: 'hidden', borderRadius: SIZE / 2 },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: colors.identity.gold,
    backgroundColor: colors.identity.white,
  },
  foot: { minHeight: 92, justifyContent: 'flex-end' },
  retry: { height: 44, justifyContent: 'center', opacity: 0.7 },
});
