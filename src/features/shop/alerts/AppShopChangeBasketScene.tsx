import type { TextId } from '@/core/language/textIds';
import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { resetMembershipBasket } from '@/features/seasonCards/basket/membershipBasketSlice';
import { modifyMembershipBasketQuantityRequest } from '@/features/seasonCards/basket/membershipShopActions';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { resetBasket } from '@/features/shop/basket/basketSlice';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { setPurchaseContext } from '@/features/shop/purchase/purchaseSlice';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

import { ShopAlert } from './ShopAlert';

const TICKETS: TextId = 'AppShopContinueEntrance';
const SEASON_CARDS: TextId = 'AppShopContinueVeloraPass';

/** Tickets and season cards cannot be bought together. Asks which of the two baskets to keep. */
export function AppShopChangeBasketScene({ route }: SceneProps<'APP_SHOP_CHANGE_BASKET_SCENE'>) {
  const { basketItem, membershipItem, quantity = 0, categoryId } = route.params;
  const dispatch = useAppDispatch();
  const chosen = membershipItem ? SEASON_CARDS : TICKETS;

  const addTicket = () => {
    if (!basketItem) return;
    dispatch(setPurchaseContext(PURCHASE_FLOW_CONTEXT.REGULAR));
    dispatch(addToBasketActionQueueRequest({ type: 'add', basketItem }));
  };
  const change = () => {
    if (membershipItem) {
      dispatch(resetBasket());
      dispatch(setPurchaseContext(PURCHASE_FLOW_CONTEXT.MEMBERSHIP));
      dispatch(modifyMembershipBasketQuantityRequest(membershipItem, quantity, categoryId));
    } else {
      dispatch(resetMembershipBasket());
      addTicket();
    }
    trackingServices.trackSwitchBasketClick(chosen);
    navigationService.goBack();
  };
  const keep = () => {
    if (membershipItem) addTicket();
    navigationService.goBack();
  };
  return (
    <ShopAlert
      titleId="AppShopChangeBasketTitle"
      textHtmlId="AppShopChangeBasketDescription"
      buttons={[
        { titleId: chosen, onPress: change },
        {
          titleId: membershipItem ? TICKETS : SEASON_CARDS,
          theme: 'dark',
          onPress: keep,
        },
      ]}
    />
  );
}
