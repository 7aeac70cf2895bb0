import { useGetText } from '@/core/language/useGetText';
import { useAppSelector } from '@/core/store/hooks';
import { displayPrice } from '@/features/park/products/displayPrice';
import { SeasonCardPayment } from '@/features/seasonCards/payment/SeasonCardPayment';
import { UncertainTotal } from '@/features/shop/basket/UncertainTotal';
import { isTotalCertain, purchaseTotal } from '@/features/shop/purchase/purchaseBasket';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

import { PaymentSheet } from './PaymentSheet';
import { ReceiptAddress } from './ReceiptAddress';
import { useMobilePayOffered, usePaymentChoices } from './usePaymentChoices';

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
      address={<ReceiptAddress />}
      obstacle={!isCertain && <UncertainTotal context={context} />}
    />
  );
}

/** The sheet in which the user chooses how to pay for a basket or for an existing season card. */
export const AppShopPayingScene = ({ route }: SceneProps<'APP_SHOP_PAYING_SCENE'>) =>
  route.params?.isMembershipSubscriptionPaymentChange ? <SeasonCardPayment /> : <BasketPayment />;
