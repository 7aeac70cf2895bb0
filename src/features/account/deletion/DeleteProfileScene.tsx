import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { Button } from '@/ui/buttons/Button';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

const color = colors.identity.shopButtonGrey;

/** Explains what the member loses by deleting the account. */
export function DeleteProfileScene() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const openConfirmation = () => {
    trackingServices.trackClick({
      label: getText('DeleteProfileButton'),
      type: 'button',
      timestamp: new Date().toString(),
    });
    dispatch(appLinkRequest(mitVeloraScenes.getConfirmDeleteProfileScene()));
  };
  return (
    <Page header="floating">
      <PageTitle size="xl" titleId="DeleteProfileHeaderTitle" color={color} />
      <ParsedTextHtml
        center
        textId="DeleteProfileDescription"
        color={color}
        fontSize={15}
        style={styles.description}
      />
      <Button titleId="DeleteProfileButton" outerStyle={styles.apart} onPress={openConfirmation} />
      <ParsedTextHtml
        center
        italic
        textId="DeleteProfileDisclaimer"
        color={color}
        lineHeight={23}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  description: { marginTop: 30 },
  apart: { marginTop: 100, marginBottom: 26 },
});
