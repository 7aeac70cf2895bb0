import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

import { findStart } from './useSeasonCardStart';

/** Without a basket there is nothing to choose: the way back is the front of the shop. */
export function useLostBasket() {
  const dispatch = useAppDispatch();
  const isLost = useAppSelector((state) => !findStart(state));
  useFocusEffect(
    useCallback(() => {
      if (isLost) dispatch(appLinkRequest(scenes.getShopProductsScene()));
    }, [dispatch, isLost]),
  );
}
