import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { buildValues } from '@/core/config/buildConfig';
import { useGetText } from '@/core/language/useGetText';
import { findWebPage } from '@/navigation/links/webUrl';
import { urlOpener } from '@/platform/urlOpener';
import { Button } from '@/ui/buttons/Button';
import { PopUp } from '@/ui/layout/PopUp';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

/** Shown for a business club card, which is managed on the club's website. */
export function QORCardPopUpScene() {
  const navigation = useNavigation();
  const getText = useGetText();
  const page = findWebPage(getText('QorPassPopUpURL')) ?? buildValues.BUSINESS_CLUB_PAGE;
  const open = (address: string) =>
    urlOpener
      .open(address)
      // Keep the pop-up open if the browser does not start, so the user can still read it.
      .then(navigation.goBack, () => {});
  return (
    <PopUp onClose={navigation.goBack}>
      <PageTitle titleId="QorPassPopUpTitle" />
      <TextPlain
        center
        size="medium"
        textId="QorPassPopUpDescription"
        color={colors.identity.shopGrey}
      />
      {page && (
        <Button
          size="buttonLarger"
          titleId="QorPassPopUpOpen"
          outerStyle={styles.wide}
          onPress={() => open(page)}
        />
      )}
    </PopUp>
  );
}

const styles = StyleSheet.create({ wide: { width: '100%' } });
