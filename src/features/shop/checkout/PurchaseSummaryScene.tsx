import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { forgetMembershipTotal } from '@/features/seasonCards/basket/membershipBasketSlice';
import { settleMembershipBasketRequest } from '@/features/seasonCards/basket/membershipShopActions';
import { MembershipBasket } from '@/features/seasonCards/summary/MembershipBasket';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { setPurchaseContext } from '@/features/shop/purchase/purchaseSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Page } from '@/ui/layout/Page';

import { ShopSummary } from './ShopSummary';

/** The summary and terms of a purchase. Tickets have their own screen, `AppShopBasketScene`. */
export function PurchaseSummaryScene({ route }: SceneProps<'PURCHASE_SUMMARY_SCENE'>) {
  const dispatch = useAppDispatch();
  const { context } = route.params;
  const isMembership = context === PURCHASE_FLOW_CONTEXT.MEMBERSHIP;
  useFocusEffect(
    useCallback(() => {
      // The buyer may have followed a link to another purchase, and come back.
      dispatch(setPurchaseContext(context));
    }, [dispatch, context]),
  );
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
