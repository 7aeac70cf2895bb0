import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { forgetMembershipTotal } from '@/features/membership/basket/membershipBasketSlice';
import { settleMembershipBasketRequest } from '@/features/membership/shop/membershipShopActions';
import { MembershipBasket } from '@/features/membership/summary/MembershipBasket';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { Page } from '@/ui/layout/Page';

import { ShopSummary } from './ShopSummary';

/** The summary and terms of a purchase. Tickets have their own screen, `AppShopBasketScene`. */
export function PurchaseSummaryScene() {
  const dispatch = useAppDispatch();
  const context = useAppSelector(purchaseSelectors.purchaseContext);
  const isMembership = context === PURCHASE_FLOW_CONTEXT.MEMBERSHIP;
  // Loads the total again after a login, since members may pay another price.
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  useEffect(() => {
    if (!isMembership) return;
    dispatch(forgetMembershipTotal());
    dispatch(settleMembershipBasketRequest());
  }, [dispatch, isMembership, isLoggedIn]);

  return (
    <Page header="floating" style={styles.content}>
      {isMembership ? <MembershipBasket /> : <ShopSummary />}
    </Page>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 26 } });
