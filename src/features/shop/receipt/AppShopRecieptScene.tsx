import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { PagesSheet } from '@/features/passes/carousel/PagesSheet';
import { VeloraPassDetails } from '@/features/passes/details/VeloraPassDetails';
import { DPackage } from '@/features/passes/digitalPackages/DPackage';
import { TicketItem } from '@/features/passes/scannable/TicketItem';
import type { PurchasedProduct } from '@/features/shop/openPayments/assemblePurchasedProducts';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { reloadActions } from '@/server/cache/reloadActions';
import { useScreenBrightnessFull } from '@/ui/scanner/useScreenBrightnessFull';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

const SEASON_CARD = 'MembershipSubscriptionProduct';
const PACKAGE = 'PackageProduct';
/** Other products have no code to show. */
const withCode = ['TicketProduct', 'RideTicketProduct', PACKAGE, SEASON_CARD];

const doNothing = () => {};

function BoughtProduct({ VisualId, PLU, ProductType }: PurchasedProduct) {
  const tickets = useAppSelector(mitVeloraSelector.tickets);
  if (ProductType === SEASON_CARD) return VisualId ? <VeloraPassDetails item={VisualId} /> : null;
  const ticket = tickets?.find(({ visualId }) => visualId === VisualId);
  if (!ticket) return <MissingTicket />;
  if (ProductType === PACKAGE) return <DPackage ticket={ticket} plu={PLU} />;
  return <TicketItem receipt isInFront={false} ticket={ticket} setCarouselEnabled={doNothing} />;
}

/** Shown when the account does not contain the ticket yet. Loads the account again. */
function MissingTicket() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const email = useAppSelector(mitVeloraSelector.primaryEmail) ?? '';
  useEffect(() => void dispatch(reloadActions.reloadProfile), [dispatch]);
  return (
    <View style={styles.notice}>
      <HeadingDecor large titleId="PurchaseReceiptLoggedInTitle" color={colors.identity.shopGrey} />
      <ParsedTextHtml
        center
        fontSize={16}
        text={getText('PurchaseReceiptLoggedInText').replace('{placeholder.email}', () => email)}
      />
    </View>
  );
}

/** The codes of all bought products, each on its own page. */
export function AppShopRecieptScene({ route }: SceneProps<'APP_SHOP_RECIEPT'>) {
  const products = route.params.products.filter(({ ProductType }) =>
    withCode.includes(ProductType),
  );
  useScreenBrightnessFull();
  return (
    <PagesSheet
      items={products}
      keyOf={({ VisualId }, index) => `${VisualId} ${index}`}
      renderItem={(product) => <BoughtProduct {...product} />}
    />
  );
}

const styles = StyleSheet.create({
  notice: { flex: 1, justifyContent: 'center', gap: 20, width: DISPLAY_WIDTH, padding: 35 },
});
