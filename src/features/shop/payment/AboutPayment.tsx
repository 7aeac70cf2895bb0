import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { displayPrice } from '@/features/park/products/displayPrice';
import { purchaseTotal } from '@/features/shop/purchase/purchaseBasket';
import {
  isForExistingCard,
  PaymentMethod,
  PURCHASE_FLOW_CONTEXT,
} from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { UISwitch } from '@/ui/controls/UISwitch';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { setSaveCreditCardRequest } from './paymentActions';

/** The amount, and whether the payment card will be saved. */
export function AboutPayment() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const context = useAppSelector(purchaseSelectors.purchaseContext);
  const total = useAppSelector(purchaseTotal);
  const canSave = useAppSelector(purchaseSelectors.userCanSaveCreditCard);
  const isSaved = useAppSelector(purchaseSelectors.creditCardSaved);
  const method = useAppSelector(purchaseSelectors.paymentUrlPaymentType);
  const isForCard = isForExistingCard(context);
  const isSubscription = isForCard || context === PURCHASE_FLOW_CONTEXT.MEMBERSHIP;
  return (
    <View style={styles.about}>
      {!isForCard && (
        <Heading
          center
          adjustsFontSizeToFit
          caps={false}
          size="medium"
          numberOfLines={2}
          title={displayPrice(getText, total, 'PayAmount')}
          color={colors.identity.shopGrey}
          style={styles.amount}
        />
      )}
      {isSubscription && (
        <TextPlain
          center
          style={isForCard && styles.amount}
          textId={
            method === PaymentMethod.MobilePaySubscription
              ? 'RevurozavaMobilePayAgreementWillBeCreated'
              : 'RevurozavaCardWillBeSaved'
          }
        />
      )}
      {canSave && !isSubscription && (
        <View style={styles.save}>
          <TextPlain size="medium" textId="PaymentSaveCreditCard" style={styles.saveText} />
          <UISwitch
            aria-label={getText('PaymentSaveCreditCard')}
            value={isSaved}
            onChange={(value) => dispatch(setSaveCreditCardRequest(value))}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  about: { gap: 14, paddingHorizontal: 20, paddingBottom: 12 },
  /** Leaves space for the close button of the header. */
  amount: { marginHorizontal: 50 },
  save: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  saveText: { flex: 1 },
});
