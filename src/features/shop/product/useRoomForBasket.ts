import { useEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

import { getDeviceHeight } from '@/core/config/buildConfig';
import { settingsSelector } from '@/core/config/settingsSlice';
import { useAppSelector } from '@/core/store/hooks';

import { FOOTER_HEIGHT } from './productLook';

/**
 * On a small phone, the large form of the floating basket would cover the buy buttons. When it
 * opens, the page scrolls until they are above it. `buttons` must be a direct child of `page`.
 */
export function useRoomForBasket() {
  const page = useRef<ScrollView>(null);
  const buttons = useRef<View>(null);
  const isBasketLarge = useAppSelector(settingsSelector.getBigBasket);
  useEffect(() => {
    if (!isBasketLarge) return;
    buttons.current?.measure((_x, y, _width, height, _pageX, screenY) => {
      const visibleHeight = getDeviceHeight() - FOOTER_HEIGHT;
      if (screenY + height > visibleHeight)
        page.current?.scrollTo({ y: y + height - visibleHeight });
    });
  }, [isBasketLarge]);
  return { page, buttons };
}
