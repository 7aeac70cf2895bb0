import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import { AcceptTerms } from '@/features/shop/basket/AcceptTerms';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { UncertainTotal } from '@/features/shop/basket/UncertainTotal';
import { isTotalCertain } from '@/features/shop/purchase/purchaseBasket';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { trackBeginCheckoutRequest } from '@/features/shop/tracking/trackingActions';
import { ButtonBasket } from '@/ui/buttons/ButtonBasket';
import { colors } from '@/ui/theme/colors';

import { continuePurchaseFlowRequest } from './purchaseFlowActions';

/** The terms below a summary, and the button that continues to the payment. */
export function TermsAndConditions() {
  const dispatch = useAppDispatch();
  const [isAccepted, setIsAccepted] = useState(false);
  const context = useAppSelector(purchaseSelectors.purchaseContext);
  const isMembership = context === PURCHASE_FLOW_CONTEXT.MEMBERSHIP;
  const isEmpty = useAppSelector(
    isMembership ? membershipBasketSelectors.basketIsEmpty : basketSelectors.basketIsEmpty,
  );
  const isCertain = useAppSelector(isTotalCertain);
  if (isMembership && isEmpty) return null;

  const isLocked = !isAccepted || !isCertain;
  const goOn = () => {
    dispatch(trackBeginCheckoutRequest(isMembership));
    dispatch(continuePurchaseFlowRequest());
  };
  return (
    <View style={styles.block}>
      <UncertainTotal context={context} />
      <AcceptTerms
        accepted={isAccepted}
        onChange={setIsAccepted}
        textId={
          isMembership ? 'RevurozavaSummaryTermsAndConditions' : 'PurchaseSummaryAcceptTermsHtml'
        }
      />
      <ButtonBasket
        theme={isLocked ? 'shopSelect' : 'green'}
        size="buttonLarger"
        titleId="AppShopAccept"
        disabled={isLocked || isEmpty}
        style={isLocked && styles.locked}
        onPress={goOn}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 28, marginTop: 28 },
  locked: { backgroundColor: colors.identity.greyUltraLight },
});
