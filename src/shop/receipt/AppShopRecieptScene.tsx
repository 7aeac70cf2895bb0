import { mitVeloraSelector } from '../../account/mitVeloraSlice';
import { useAppSelector } from '../../core/app/hooks';
import type { SceneProps } from '../../navigation/scenes/sceneConfig';
import { PagesSheet } from '../../passes/carousel/PagesSheet';
import { VeloraPassDetails } from '../../passes/details/VeloraPassDetails';
import { DPackage } from '../../passes/digitalPackages/DPackage';
import { TicketItem } from '../../passes/scannable/TicketItem';
import { useLeaveOnLogout } from '../../passes/scannable/useLeaveOnLogout';
import { useScreenBrightnessFull } from '../../ui/scanner/useScreenBrightnessFull';
import type { PurchasedProduct } from '../purchase/purchaseWire';

const SEASON_CARD = 'MembershipSubscriptionProduct';
const PACKAGE = 'PackageProduct';
/** What else was bought has no code to show. */
const withCode = ['TicketProduct', 'RideTicketProduct', PACKAGE, SEASON_CARD];

const stays = () => {};

function BoughtProduct({ VisualId, PLU, ProductType }: PurchasedProduct) {
  const tickets = useAppSelector(mitVeloraSelector.tickets);
  if (ProductType === SEASON_CARD) return VisualId ? <VeloraPassDetails item={VisualId} /> : null;
  const ticket = tickets?.find(({ visualId }) => visualId === VisualId);
  if (!ticket) return null;
  if (ProductType === PACKAGE) return <DPackage ticket={ticket} plu={PLU} />;
  return <TicketItem receipt isInFront={false} ticket={ticket} setCarouselEnabled={stays} />;
}

/** The codes of everything that was bought, a page for each. */
export function AppShopRecieptScene({ route }: SceneProps<'APP_SHOP_RECIEPT'>) {
  const products = route.params.products.filter(({ ProductType }) =>
    withCode.includes(ProductType),
  );
  useScreenBrightnessFull();
  useLeaveOnLogout('APP_SHOP_RECIEPT');
  return (
    <PagesSheet
      items={products}
      keyOf={({ VisualId }, index) => `${VisualId} ${index}`}
      renderItem={(product) => <BoughtProduct {...product} />}
    />
  );
}
