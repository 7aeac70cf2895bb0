import { StyleSheet, View } from 'react-native';

import { BuyTicketsButton } from '@/features/passes/tickets/BuyTicketsButton';
import { Spinner } from '@/ui/spinner/Spinner';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

const { shopGrey } = colors.identity;

/**
 * Shown until the account contains what was bought, or, with `isPaymentOpen`, until it is known whether
 * the member has paid.
 */
export const PurchaseOnItsWay = ({ isPaymentOpen = false }) => (
  <View style={styles.notice}>
    <Spinner size={64} />
    <PageTitle titleId={isPaymentOpen ? 'PaymentOpenTitle' : 'PurchaseOnItsWay'} />
    <TextPlain
      center
      size="large"
      textId={isPaymentOpen ? 'PaymentOpenText' : 'PurchaseOnItsWayText'}
      color={shopGrey}
    />
    {isPaymentOpen && <BuyTicketsButton />}
  </View>
);

/** The same as one line, above the cards or tickets that the buyer already has. */
export const MoreOnItsWay = () => (
  <TextPlain center size="tiny" textId="PurchaseOnItsWay" color={shopGrey} style={styles.line} />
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
  line: { marginTop: 12, marginHorizontal: 30 },
});
