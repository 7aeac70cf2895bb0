import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { settingsSelector } from '@/core/config/settingsSlice';
import type { AppState } from '@/core/store/appState';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import { startPurchaseFlowRequest } from '@/features/shop/checkout/purchaseFlowActions';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { trackViewCartRequest } from '@/features/shop/tracking/trackingActions';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneConfig } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { shopScenes } from '@/navigation/scenes/shopScenes';

import { basketSelectors, countProducts } from './basketSlice';
import { FloatingBasketBox } from './FloatingBasketBox';

/** Buyers of this many tickets are told about an easier way than the app. */
const LARGE_GROUP = 10;
/** A second tap within this time is ignored. */
const DOUBLE_TAP_MS = 1000;

const ticketCount = (state: AppState) => countProducts(basketSelectors.orderLines(state));

/** The ticket basket, or the season-card basket when there are no tickets. */
function useShownBasket() {
  const hasTickets = !useAppSelector(basketSelectors.basketIsEmpty);
  const tickets = useAppSelector(ticketCount);
  const ticketPrice = useAppSelector(basketSelectors.basketTotalPrice);
  const cards = useAppSelector(membershipBasketSelectors.totalProducts);
  const cardPrice = useAppSelector(membershipBasketSelectors.basketTotal);
  if (hasTickets) return { isMembership: false, count: tickets, price: ticketPrice };
  // The first month of a season card can be free.
  return { isMembership: true, count: cards, price: cardPrice };
}

/** A button above all screens of the shop that shows the basket's price and opens the basket. */
export function FloatingBasket() {
  const basket = useShownBasket();
  if (basket.count === 0) return null;
  return <ShownBasket {...basket} />;
}

function ShownBasket({ isMembership, count, price }: ReturnType<typeof useShownBasket>) {
  const dispatch = useAppDispatch();
  const collapsed = !useAppSelector(settingsSelector.getBigBasket);
  const lastPress = useRef(0);
  useNotices();

  const open = () => {
    const isSecondTap = collapsed && Date.now() - lastPress.current < DOUBLE_TAP_MS;
    lastPress.current = Date.now();
    if (isSecondTap) return;
    dispatch(trackViewCartRequest(isMembership, collapsed ? 'Top Menu' : 'Button'));
    dispatch(
      isMembership
        ? startPurchaseFlowRequest(PURCHASE_FLOW_CONTEXT.MEMBERSHIP)
        : appLinkRequest(scenes.getAppShopBasketScene()),
    );
  };
  return <FloatingBasketBox {...{ collapsed, count, price }} onPress={open} />;
}

/** Opens a screen when the condition becomes true. During a checkout it waits for the end of it. */
function useNotice(isDue: boolean, getScene: () => SceneConfig) {
  const dispatch = useAppDispatch();
  const isShopInFront = useIsFocused();
  const isOpened = useRef(false);
  useEffect(() => {
    if (isDue && !isShopInFront) return;
    if (isDue && !isOpened.current) dispatch(appLinkRequest(getScene()));
    isOpened.current = isDue;
  }, [dispatch, getScene, isDue, isShopInFront]);
}

function useNotices() {
  const hasDiscount = useAppSelector(basketSelectors.hasDiscountOrderline);
  const isLarge = useAppSelector((state) => ticketCount(state) >= LARGE_GROUP);
  useNotice(hasDiscount, shopScenes.getGoldPassPopUpScene);
  useNotice(isLarge, scenes.getAppShopEmailProductAlertScene);
}
