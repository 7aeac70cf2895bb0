import { StyleSheet, View } from 'react-native';

import { showAlert } from '@/core/alerts/alerts';
import { useGetText } from '@/core/language/useGetText';
import { completeWebUrl } from '@/navigation/links/webUrl';
import { navigationService } from '@/navigation/navigationService';
import { urlOpener } from '@/platform/urlOpener';
import { Button } from '@/ui/buttons/Button';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { PopUp } from '@/ui/layout/PopUp';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

/** An offer for members whose card cannot be renewed. */
export function ZBNExpirationPopUpScene() {
  const getText = useGetText();
  const accept = async () => {
    const url = completeWebUrl(getText('ZBNExpirationPopUpURL'));
    if (!(await urlOpener.canOpen(url).catch(() => false))) {
      void showAlert({ text: { raw: 'INVALID URL' } });
      return;
    }
    navigationService.goBack();
    await urlOpener.open(url);
  };
  return (
    <PopUp>
      <Img aria-hidden imageConfig={images.pushInfo} width={100} />
      <PageTitle titleId="ZBNExpirationPopUpTitle" />
      <TextPlain
        center
        size="medium"
        textId="ZBNExpirationPopUpDescription"
        color={colors.identity.shopGrey}
      />
      <View style={styles.buttons}>
        <Button size="buttonLarger" titleId="ZBNExpirationPopUpButtonAccept" onPress={accept} />
        <ButtonShy
          caps
          theme="dark"
          height={44}
          titleId="ZBNExpirationPopUpButtonDecline"
          onPress={navigationService.goBack}
        />
      </View>
    </PopUp>
  );
}

const styles = StyleSheet.create({ buttons: { alignSelf: 'stretch', gap: 10 } });
