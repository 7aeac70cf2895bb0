import { useState } from 'react';

import { useAppSelector } from '@/core/store/hooks';
import { veloraCardByIdSelector } from '@/features/passes/cards/cardSelectors';
import { VeloraPassDetails } from '@/features/passes/details/VeloraPassDetails';
import { DPackage } from '@/features/passes/digitalPackages/DPackage';
import { PurchaseOnItsWay } from '@/features/passes/onTheirWay/PurchaseOnItsWay';
import { TicketItem } from '@/features/passes/scannable/TicketItem';
import { useTicket } from '@/features/passes/tickets/useTicket';
import type { PurchasedProduct } from '@/features/shop/openPayments/assemblePurchasedProducts';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { PagesSheet } from '@/ui/carousel/PagesSheet';
import { useScreenBrightnessFull } from '@/ui/scanner/useScreenBrightnessFull';

type Props = {
  product: PurchasedProduct;
  isInFront: boolean;
  setCarouselEnabled: (isEnabled: boolean) => void;
};

function BoughtProduct({ product, isInFront, setCarouselEnabled }: Props) {
  const { VisualId, PLU, ProductType } = product;
  const ticket = useTicket(VisualId);
  const card = useAppSelector(veloraCardByIdSelector(VisualId));
  if (card) return <VeloraPassDetails item={VisualId} isInFront={isInFront} />;
  if (!ticket) return <PurchaseOnItsWay />;
  if (ProductType === 'PackageProduct') {
    return <DPackage ticket={ticket} plu={PLU} isInFront={isInFront} />;
  }
  return (
    <TicketItem
      receipt
      ticket={ticket}
      isInFront={isInFront}
      setCarouselEnabled={setCarouselEnabled}
    />
  );
}

/** The codes of all bought products, each on its own page. */
export function AppShopRecieptScene({ route }: SceneProps<'APP_SHOP_RECIEPT'>) {
  const [front, setFront] = useState(0);
  const [isCarouselEnabled, setCarouselEnabled] = useState(true);
  useScreenBrightnessFull();
  return (
    <PagesSheet
      items={route.params.products}
      keyOf={({ VisualId }, index) => `${VisualId} ${index}`}
      isLocked={!isCarouselEnabled}
      onFront={setFront}
      renderItem={(product, page) => (
        <BoughtProduct
          product={product}
          isInFront={page === front}
          setCarouselEnabled={setCarouselEnabled}
        />
      )}
    />
  );
}
