import { Fragment, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { trackLogShopEvent } from '@/engagement/tracking/shopEvents';
import { LoginFinishedRequest } from '@/features/account/flow/flowActions';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { Dashes } from '@/features/shop/basket/Dashes';
import { EditToggle } from '@/features/shop/basket/EditToggle';
import { EmptyBasket } from '@/features/shop/basket/EmptyBasket';
import { TermsAndConditions } from '@/features/shop/checkout/TermsAndConditions';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { getMembershipRows } from '@/features/shop/tracking/trackedProducts';
import { PageTitle } from '@/ui/text/PageTitle';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { MembershipPaymentDetails } from './MembershipPaymentDetails';
import { MembershipProductRow } from './MembershipProductRow';

/** The season cards in the basket, with their total and the terms. */
export function MembershipBasket() {
  const rows = useEqualSelector(getMembershipRows);
  const [editing, setEditing] = useState(false);
  useLoginDuringPurchase();

  const toggle = () => {
    if (!editing) trackLogShopEvent('edit_cart');
    setEditing(!editing);
  };
  return (
    <>
      <PageTitle titleId="PurchaseSummarySceneNavTitle" style={styles.title} />
      {rows.length === 0 ? (
        <EmptyBasket />
      ) : (
        <>
          <EditToggle editing={editing} onPress={toggle} />
          <View style={styles.rows}>
            {rows.map((row, index) => (
              <Fragment key={row.productId}>
                {index > 0 && <Dashes color={colors.context.rule} width={DISPLAY_WIDTH - 52} />}
                <MembershipProductRow row={row} editing={editing} />
              </Fragment>
            ))}
          </View>
          <MembershipPaymentDetails />
        </>
      )}
      <TermsAndConditions />
    </>
  );
}

/** A member who logs in during the purchase becomes the buyer. */
function useLoginDuringPurchase() {
  const dispatch = useAppDispatch();
  const isNewcomer = useAppSelector(
    (state) => mitVeloraSelector.isLoggedIn(state) && !purchaseSelectors.purchaseWithProfile(state),
  );
  useEffect(() => {
    if (isNewcomer) dispatch(LoginFinishedRequest());
  }, [dispatch, isNewcomer]);
}

const styles = StyleSheet.create({
  title: { marginBottom: 6 },
  rows: {
    marginVertical: 8,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.context.rule,
  },
});
