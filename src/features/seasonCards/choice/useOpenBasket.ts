import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import { openMembershipBasketRequest } from '@/features/seasonCards/basket/membershipShopActions';
import { useIsAppActive } from '@/ui/scanner/useIsAppActive';

/**
 * Opens a season-card basket if there is none while the screen is in front. On another day, also
 * gets the new start dates. Returns whether there is a basket.
 */
export function useOpenBasket() {
  const dispatch = useAppDispatch();
  const hasBasket = useAppSelector(membershipBasketSelectors.isOpen);
  const isAppActive = useIsAppActive();
  const isInFront = useIsFocused() && isAppActive;
  useEffect(() => {
    if (isInFront) dispatch(openMembershipBasketRequest());
  }, [dispatch, isInFront, hasBasket]);
  return hasBasket;
}
