import { useEffect } from 'react';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { productsSelector } from '@/features/park/products/productsSlice';
import { getSavedCreditCardsRequest } from '@/features/seasonCards/payment/membershipPaymentActions';

import { PassDetailsBox } from './PassDetailsBox';
import { subscriptionCards } from './subscriptionCards';
import { SubscriptionPage } from './SubscriptionPage';

/** The member's season cards that renew automatically. */
export function MySubscriptionsScene() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const cards = useAppSelector(subscriptionCards);
  const products = useAppSelector(productsSelector.membershipProducts);
  useEffect(() => {
    // The page of each subscription shows the payment card.
    dispatch(getSavedCreditCardsRequest(false));
  }, [dispatch]);
  return (
    <SubscriptionPage titleId="AppMySubscriptionsTitle" textId="AppMySubscriptionsText">
      {cards.map((card) => (
        <PassDetailsBox
          key={card.visualId}
          veloraCard={card}
          cardImageUrl={
            products.find(({ kindType }) => kindType === card.pass.kindType)?.image ??
            card.pass.details?.productPromoImage
          }
          validityText={getText(
            card.pass.isValid ? 'AppMySubscriptionsCardIsValid' : 'AppMySubscriptionsCardIsInValid',
          )}
        />
      ))}
    </SubscriptionPage>
  );
}
