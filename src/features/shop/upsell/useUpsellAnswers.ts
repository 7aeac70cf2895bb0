import { useRef } from 'react';

import { setBigBasket } from '@/core/config/settingsSlice';
import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isSameDay } from '@/core/time/parkDay';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { rideSelector } from '@/features/park/places/rideSlice';
import { productsSelector } from '@/features/park/products/productsSlice';
import { buyOfferedSeasonCardRequest } from '@/features/seasonCards/basket/membershipShopActions';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { newBasketItem, type BasketItem } from '@/features/shop/basket/basketItem';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { getProductCalendar } from '@/features/shop/calendar/productCalendar';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { setPurchaseContext } from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import type { SceneParams } from '@/navigation/scenes/sceneParams';
import { scenes } from '@/navigation/scenes/scenes';
import { shopScenes } from '@/navigation/scenes/shopScenes';

import type { UpsellOffer } from './useUpsellOffer';

/** How long the shop tab takes to open. */
const TAB_OPEN_MS = 200;

/** The functions of the two buttons. Both continue the purchase. A second tap is ignored. */
export function useUpsellAnswers(
  { basketItem, noMembershipBasket, rideId = '' }: SceneParams['APP_SHOP_UPSELL_SCENE'],
  { rule, membership, category }: UpsellOffer,
) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const ride = useAppSelector((state) => rideSelector.getRide(state, rideId));
  const isBasketEmpty = useAppSelector(basketSelectors.basketIsEmpty);
  const offered = useAppSelector(productsSelector.getProduct(rule?.toProductId));
  const isAnswered = useRef(false);

  const answer = (textId: TextId, upsale: boolean, goOn: () => void) => () => {
    if (isAnswered.current) return;
    isAnswered.current = true;
    trackingServices.trackUpsaleClick(
      getText(textId),
      'button',
      upsale,
      ride?.title ?? '',
      category?.productTitle ?? membership?.title ?? '',
    );
    goOn();
  };
  const addTicket = (item: BasketItem) => {
    dispatch(setBigBasket(true));
    dispatch(setPurchaseContext(PURCHASE_FLOW_CONTEXT.REGULAR));
    dispatch(addToBasketActionQueueRequest({ type: 'add', basketItem: item }));
  };
  /** A ticket for a day is added only if the day is known. Otherwise its page asks for the day. */
  const addOffer = (conceptId: string) => {
    const wanted = basketItem?.selectedDate;
    const day = offered?.specificDate
      ? getProductCalendar([offered], [], []).find(
          ({ date }) => date && wanted && isSameDay(date, wanted),
        )?.date
      : null;
    if (day === undefined) return;
    addTicket(
      newBasketItem({
        productId: rule?.toProductId,
        quantity: 1,
        selectedDate: day,
        conceptId,
        purchaseType: 'Upsale',
      }),
    );
  };

  const decline = () => {
    navigationService.goBack();
    if (!noMembershipBasket && basketItem) {
      dispatch(appLinkRequest(shopScenes.getAppShopChangeBasketScene(basketItem, category?.id)));
    } else if (rideId) dispatch(appLinkRequest(scenes.getRideBuyTicketScene(rideId)));
    else if (basketItem) addTicket(basketItem);
  };
  const accept = () => {
    const openCategory = (id: string) =>
      dispatch(appLinkRequest(scenes.getShopCategoryProductScene(id)));
    if (rideId && category) {
      addOffer('');
      navigationService.goBack();
      dispatch(appLinkRequest(scenes.getShopProductsScene()));
      setTimeout(() => openCategory(category.id), TAB_OPEN_MS);
    } else if (membership) {
      navigationService.goBack();
      dispatch(
        isBasketEmpty
          ? buyOfferedSeasonCardRequest(membership)
          : appLinkRequest(
              shopScenes.getAppShopChangeMembershipBasketScene(
                membership,
                1,
                undefined,
                basketItem ?? undefined,
              ),
            ),
      );
    } else if (category) {
      // Also closes the page of the product that is no longer bought.
      navigationService.goBack();
      navigationService.goBack();
      addOffer(category.id);
      openCategory(category.id);
    } else {
      navigationService.goBack();
      addOffer('');
    }
  };
  return {
    accept: answer('AppShopUpsellYesUpgrade', true, accept),
    decline: answer('AppShopUpsellNoUpgrade', false, decline),
  };
}
