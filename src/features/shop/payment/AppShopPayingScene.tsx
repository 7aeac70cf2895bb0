import { useGetText } from '@/core/language/useGetText';
import type { AppState } from '@/core/store/appState';
import { useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { displayPrice } from '@/features/park/products/displayPrice';
import { SeasonCardPayment } from '@/features/seasonCards/payment/SeasonCardPayment';
import { UncertainTotal } from '@/features/shop/basket/UncertainTotal';
import { buyerEmail } from '@/features/shop/purchase/askAsBuyer';
import { isTotalCertain, purchaseTotal } from '@/features/shop/purchase/purchaseBasket';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

import { PaymentSheet } from './PaymentSheet';
import { useMobilePayOffered, usePaymentChoices } from './usePaymentChoices';

/** The address of an account that was created for this purchase. */
const newAddress = (state: AppState) =>
  mitVeloraSelector.isLoggedIn(state) ? null : buyerEmail(state);

function BasketPayment() {
  const getText = useGetText();
  const context = useAppSelector(purchaseSelectors.purchaseContext);
  const total = useAppSelector(purchaseTotal);
  const isCertain = useAppSelector(isTotalCertain);
  return (
    <PaymentSheet
      cards={useAppSelector(purchaseSelectors.creditCards)}
      hasMobilePay={Boolean(useMobilePayOffered())}
      swipeLabel={displayPrice(getText, total, 'PaymentQuickPurchaseText')}
      choices={usePaymentChoices()}
      address={useAppSelector(newAddress)}
      obstacle={!isCertain && <UncertainTotal context={context} />}
    />
  );
}

/** The sheet in which the user chooses how to pay for a basket or for an existing season card. */
export const AppShopPayingScene = ({ route }: SceneProps<'APP_SHOP_PAYING_SCENE'>) =>
  route.params?.isMembershipSubscriptionPaymentChange ? <SeasonCardPayment /> : <BasketPayment />;
