import { StyleSheet, View } from 'react-native';

import type { Ride } from '@/features/park/places/assembleRides';
import { getTitleLook } from '@/ui/content/contentPage';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

/** The name of a ride and a short line about it. */
export const RideTitle = ({ ride: { pageTitle, title, details } }: { ride: Ride }) => (
  <View style={styles.column}>
    <PageTitle
      adjustsFontSizeToFit
      {...getTitleLook(pageTitle || title || '')}
      title={pageTitle || title}
      style={styles.heading}
    />
    {details.pageManchet ? (
      <TextPlain
        center
        size="large"
        color={colors.identity.greyLight}
        text={details.pageManchet}
        style={styles.lead}
      />
    ) : (
      <ParsedTextHtml
        center
        italic
        color={colors.identity.gold}
        fontSize={18}
        lineHeight={24}
        text={details.introductionDescription}
        style={styles.lead}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', marginBottom: 20 },
  heading: { width: '80%', marginBottom: 6 },
  lead: { marginHorizontal: 33 },
});
