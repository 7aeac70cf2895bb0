import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { buildValues } from '@/core/config/buildConfig';
import { useGetText } from '@/core/language/useGetText';
import { urlOpener } from '@/platform/urlOpener';
import { Button } from '@/ui/buttons/Button';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

/** Shown for a business club card, which is managed on the club's website. */
export function QORCardPopUpScene() {
  const navigation = useNavigation();
  const getText = useGetText();
  const { top, bottom } = useSafeAreaInsets();
  const openPage = () =>
    urlOpener
      .open(getText('QorPassPopUpURL', buildValues.BUSINESS_CLUB_PAGE))
      // Keep the pop-up open if the browser does not start, so the user can still read it.
      .then(navigation.goBack, () => {});
  return (
    <View role="dialog" aria-modal style={[styles.card, { top: top + 40, bottom: bottom + 40 }]}>
      <SceneBackground />
      <OverflowScrollView contentContainerStyle={styles.content}>
        <Heading
          center
          size="large"
          caps={false}
          titleId="QorPassPopUpTitle"
          color={colors.identity.shopGrey}
        />
        <TextPlain
          center
          size="medium"
          textId="QorPassPopUpDescription"
          color={colors.identity.shopGrey}
        />
        <Button
          round
          caps
          size="buttonLarger"
          titleId="QorPassPopUpOpen"
          outerStyle={styles.wide}
          onPress={openPage}
        />
      </OverflowScrollView>
      <ButtonWrapper
        aria-label={getText('MODAL_CLOSE_BUTTON')}
        onPress={navigation.goBack}
        style={styles.close}
      >
        <Img gold imageConfig={images.cross} />
      </ButtonWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...boxShadow,
    position: 'absolute',
    left: 24,
    right: 24,
    overflow: 'hidden',
    borderRadius: 20,
    backgroundColor: colors.identity.white,
  },
  content: { justifyContent: 'space-evenly', gap: 20, paddingHorizontal: 26, paddingVertical: 50 },
  wide: { width: '100%' },
  close: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
