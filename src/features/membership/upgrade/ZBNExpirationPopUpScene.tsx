import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { showAlert } from '@/core/alerts/alerts';
import { useGetText } from '@/core/language/useGetText';
import { navigationService } from '@/navigation/navigationService';
import { urlOpener } from '@/platform/urlOpener';
import { Button } from '@/ui/buttons/Button';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

/** An offer for members whose card cannot be renewed. */
export function ZBNExpirationPopUpScene() {
  const getText = useGetText();
  const { top, bottom } = useSafeAreaInsets();
  const accept = async () => {
    const url = getText('ZBNExpirationPopUpURL');
    if (!(await urlOpener.canOpen(url).catch(() => false))) {
      void showAlert({ text: { raw: 'INVALID URL' } });
      return;
    }
    navigationService.goBack();
    await urlOpener.open(url);
  };
  return (
    <View role="dialog" aria-modal style={styles.screen}>
      <View style={[styles.card, { marginTop: top + 80, marginBottom: bottom + 80 }]}>
        <SceneBackground />
        <OverflowScrollView contentContainerStyle={styles.content}>
          <Img aria-hidden imageConfig={images.pushInfo} width={100} />
          <Heading
            center
            caps={false}
            size="large"
            titleId="ZBNExpirationPopUpTitle"
            color={colors.identity.shopGrey}
          />
          <TextPlain
            center
            size="medium"
            textId="ZBNExpirationPopUpDescription"
            color={colors.identity.shopGrey}
          />
          <View style={styles.buttons}>
            <Button
              round
              caps
              size="buttonLarger"
              titleId="ZBNExpirationPopUpButtonAccept"
              onPress={accept}
            />
            <ButtonShy
              caps
              theme="dark"
              height={44}
              titleId="ZBNExpirationPopUpButtonDecline"
              onPress={navigationService.goBack}
            />
          </View>
        </OverflowScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.context.blackTransparent },
  card: { flex: 1, marginHorizontal: 40, overflow: 'hidden', borderRadius: 20 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: 10,
    padding: 20,
  },
  buttons: { alignSelf: 'stretch', gap: 10 },
});
