import { StyleSheet } from 'react-native';

import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

const color = colors.identity.shopButtonGrey;

/** Confirms that the account is deleted. The account screen then shows the login. */
export const DeleteProfileStatusScene = () => (
  <Page header="floating">
    <PageTitle size="xl" titleId="StatusDeleteProfileHeaderTitle" color={color} />
    <ParsedTextHtml
      center
      textId="StatusDeleteProfileDescription"
      color={color}
      fontSize={15}
      style={styles.description}
    />
    <ParsedTextHtml
      center
      italic
      textId="StatusDeleteProfileDisclaimer"
      color={color}
      lineHeight={23}
      style={styles.disclaimer}
    />
  </Page>
);

const styles = StyleSheet.create({
  description: { marginTop: 20 },
  disclaimer: { marginTop: 80 },
});
