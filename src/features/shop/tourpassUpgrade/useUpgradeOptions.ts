import { useEffect } from 'react';

import type { AppState } from '@/core/store/appState';
import { useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { upgradeProducts } from '@/engagement/tracking/commerceTexts';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { trackingSelector } from '@/engagement/tracking/trackingSlice';
import { productsSelector } from '@/features/park/products/productsSlice';

import { tourpassUpgradeSelector } from './tourpassUpgradeSlice';

/** The possible upgrades that are in the catalogue and have a price. */
const optionsOf = (visualId: string) => (state: AppState) =>
  tourpassUpgradeSelector
    .getEntitlementIds(visualId)(state)
    .flatMap((id) => {
      const product = productsSelector.getProduct(id)(state);
      const price = productsSelector.getProductPrice(id)(state)?.priceWithDiscount;
      return product && price !== undefined ? { product, price } : [];
    });

/** The possible upgrades of a pass, and a function that reports the chosen one to analytics. */
export function useUpgradeOptions(visualId: string) {
  const options = useEqualSelector(optionsOf(visualId));
  const upgradeType = useAppSelector(trackingSelector.getTrackingUpgradeType);
  const products = upgradeProducts(
    options.map(({ product, price }) => ({
      productId: product.id,
      title: product.title ?? '',
      price,
    })),
  );

  useEffect(() => {
    if (!upgradeType) return;
    trackingServices.trackTourpassUpgradeProductView(products, upgradeType, 'Upsale');
  }, [products, upgradeType]);

  const trackChoice = (plu: string | undefined) => {
    trackingServices.trackQRScan(plu ?? '');
    if (!upgradeType) return;
    trackingServices.trackTourpassUpgradeAddToCart(products, upgradeType, 'Upsale');
  };
  return { options, trackChoice };
}
