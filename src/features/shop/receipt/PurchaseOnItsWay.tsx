import { StyleSheet, View } from 'react-native';

import { Spinner } from '@/ui/spinner/Spinner';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

/** Shown until the account contains what was bought. */
export const PurchaseOnItsWay = () => (
  <View style={styles.notice}>
    <Spinner size={64} />
    <PageTitle titleId="PurchaseReceiptLoggedInTitle" />
    <TextPlain center size="large" textId="PurchaseOnItsWay" color={colors.identity.shopGrey} />
  </View>
);

const styles = StyleSheet.create({
  notice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    width: DISPLAY_WIDTH,
    padding: 35,
  },
});
