import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { scenes } from '@/navigation/scenes/scenes';

import { findStart } from './useSeasonCardStart';

/**
 * Leaves the page of a season card when its basket is gone. Opens the list of cards when there is a
 * new, empty basket, otherwise the first page of the shop.
 */
export function useLostBasket() {
  const dispatch = useAppDispatch();
  const isLost = useAppSelector((state) => !findStart(state));
  const basketId = useAppSelector(membershipBasketSelectors.basketId);
  const [firstId] = useState(basketId);
  const isReplaced = basketId !== firstId;
  useFocusEffect(
    useCallback(() => {
      if (isLost) dispatch(appLinkRequest(scenes.getShopProductsScene()));
      else if (isReplaced) navigationService.goBack();
    }, [dispatch, isLost, isReplaced]),
  );
}
