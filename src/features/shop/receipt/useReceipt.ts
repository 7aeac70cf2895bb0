import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import type { AppState } from '@/core/store/appState';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { SECOND } from '@/core/time/durations';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { findOnTheirWay } from '@/features/passes/onTheirWay/purchasesOnTheirWay';
import type { PurchasedProduct } from '@/features/shop/openPayments/assemblePurchasedProducts';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

import { isSentByMail } from './orderSize';

/** Other products have no code to show. */
const withCode = [
  'TicketProduct',
  'RideTicketProduct',
  'PackageProduct',
  'MembershipSubscriptionProduct',
];

/** The server may leave out the number of a product. Without it, nothing tells when its code is there. */
const productsWithCode = (products: readonly PurchasedProduct[]) =>
  products.filter(({ ProductType, VisualId }) => VisualId && withCode.includes(ProductType));

/** Leaves the buyer time to read the thanks first. */
const READING_MS = 1.5 * SECOND;

/** The account shows all of these. */
const areInAccount = (products: readonly PurchasedProduct[]) => (state: AppState) => {
  const { tickets, passes } = mitVeloraSelector;
  const owned = [...(tickets(state) ?? []), ...(passes(state) ?? [])];
  return products.every(({ VisualId }) => owned.some(({ visualId }) => visualId === VisualId));
};

/**
 * Opens the codes of what was bought, once, when the account contains them. Does so only while the
 * buyer still looks at this page. Returns whether they are on their way; false when the app has stopped
 * asking for them.
 */
export function useReceipt(products: readonly PurchasedProduct[] = []) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [isOpened, setIsOpened] = useState(false);
  const codes = productsWithCode(products);
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const hasArrived = useAppSelector(areInAccount(codes));
  // Buyers without an account receive their tickets by email.
  const isExpected = isLoggedIn && codes.length > 0 && !isSentByMail(products.length);
  // Renders again also when only the stored value has changed.
  useStored(persistentStorage.purchasesOnTheirWay);
  const isAwaited = useAppSelector((state) => findOnTheirWay(state).length > 0);
  const isReady = isExpected && hasArrived && isFocused && !isOpened;

  const [openedAt] = useState(Date.now);
  useEffect(() => {
    if (!isReady) return;
    const open = () => {
      setIsOpened(true);
      dispatch(appLinkRequest(scenes.getAppShopRecieptScene(productsWithCode(products))));
    };
    const timer = setTimeout(open, openedAt + READING_MS - Date.now());
    return () => clearTimeout(timer);
  }, [dispatch, isReady, openedAt, products]);
  // The text below must not disappear while the codes slide over it.
  return isExpected && (isAwaited || hasArrived) && !(isOpened && isFocused);
}
