import { useCallback, useEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

import { getDeviceHeight } from '@/core/config/buildConfig';
import { settingsSelector } from '@/core/config/settingsSlice';
import { useAppSelector } from '@/core/store/hooks';

import { FOOTER_HEIGHT } from './productLook';

/**
 * On a small phone, the large form of the floating basket would cover the buy buttons. When it
 * opens, or when the buttons appear after that, the page scrolls until they are above it. `buttons`
 * are the properties of a direct child of `page`.
 */
export function useRoomForBasket() {
  const page = useRef<ScrollView>(null);
  const buttons = useRef<View>(null);
  const isBasketLarge = useAppSelector(settingsSelector.getBigBasket);
  const makeRoom = useCallback(() => {
    if (!isBasketLarge) return;
    buttons.current?.measure((_x, y, _width, height, _pageX, screenY) => {
      const visibleHeight = getDeviceHeight() - FOOTER_HEIGHT;
      if (screenY + height > visibleHeight)
        page.current?.scrollTo({ y: y + height - visibleHeight });
    });
  }, [isBasketLarge]);
  useEffect(makeRoom, [makeRoom]);
  return { page, buttons: { ref: buttons, onLayout: makeRoom } };
}
