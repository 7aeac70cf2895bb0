import { StyleSheet, View } from 'react-native';

import { getDeviceHeight, getDeviceWidth, isIos } from '@/core/config/buildConfig';
import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { popRequest } from '@/navigation/links/linkActions';
import { useDialogName } from '@/platform/dialogName';
import { keyboard } from '@/platform/keyboard';
import { useDialogFocus } from '@/platform/keyboardAccess';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { submitAppReview } from './reviewActions';
import { ReviewComplaint } from './ReviewComplaint';
import { ReviewQuestion } from './ReviewQuestion';
import { pushReviewFifteenDays } from './reviewRules';
import { ReviewView } from './ReviewView';
import { useReviewViews } from './useReviewViews';

const LIKE = 1;
const STARS = 2;
const COMPLAINT = 3;

/**
 * Asks whether the user likes the app. "Yes" leads to a rating in the store, "no" to a message to
 * the park.
 */
export function ReviewPopUpScene() {
  const dispatch = useAppDispatch();
  const { place, change } = useReviewViews();
  useStatusBar('light-content');
  const dialog = useDialogFocus();
  useDialogName(dialog);

  const close = () => void dispatch(popRequest());
  const later = () => {
    void pushReviewFifteenDays();
    close();
  };
  const giveStars = () => void dispatch(submitAppReview(close));
  const like = () => {
    trackingServices.trackAppReviewAnswer('Ja');
    // iPhones ask for the rating in their own dialog, so no second question is needed.
    if (isIos()) giveStars();
    else change(STARS);
  };
  const dislike = () => {
    trackingServices.trackAppReviewAnswer('Nej');
    change(COMPLAINT);
  };
  const decline = () => {
    trackingServices.trackAppReviewReason('Nej Tak', '');
    close();
  };

  return (
    <View ref={dialog} role="dialog" aria-modal tabIndex={-1} style={styles.screen}>
      <keyboard.ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <ReviewView {...place(LIKE)} onClose={later}>
            <ReviewQuestion titleId="AppReviewDoYouLikeTheVuruzaZiv" onNo={dislike} onYes={like}>
              <ButtonShy
                caps
                theme="grey"
                titleId="AppReviewAskMeLater"
                style={styles.later}
                onPress={later}
              />
              <Img gold imageConfig={images.decorFleurDown} style={styles.fleur} />
            </ReviewQuestion>
          </ReviewView>
          <ReviewView {...place(STARS)} onClose={close}>
            <ReviewQuestion
              titleId="AppReviewWouldYouLikeToRateUs"
              onNo={close}
              onYes={giveStars}
            />
          </ReviewView>
          <ReviewView {...place(COMPLAINT)} onClose={decline}>
            <ReviewComplaint onSent={close} onDecline={decline} />
          </ReviewView>
        </View>
      </keyboard.ScrollView>
    </View>
  );
}

/** The height that the complaint form needs on the smallest phone, in points. */
const MIN_HEIGHT = 420;

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.toRgba(colors.identity.black, 0.8), flex: 1 },
  content: { alignItems: 'center', justifyContent: 'center', minHeight: getDeviceHeight() },
  card: {
    backgroundColor: colors.identity.white,
    borderRadius: 10,
    minHeight: Math.max(getDeviceHeight() / 2, MIN_HEIGHT),
    width: getDeviceWidth() * 0.9,
  },
  later: { marginTop: 16 },
  fleur: { alignSelf: 'center' },
});
