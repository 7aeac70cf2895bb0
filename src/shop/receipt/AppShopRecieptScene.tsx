import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { mitVeloraSelector } from '../../account/mitVeloraSlice';
import { useAppSelector } from '../../core/app/hooks';
import { navigationService } from '../../navigation/navigationService';
import type { SceneProps } from '../../navigation/scenes/sceneConfig';
import { VeloraPassDetails } from '../../passes/details/VeloraPassDetails';
import { Carousel } from '../../ui/carousel/Carousel';
import { ExpandingPaginationDots } from '../../ui/carousel/ExpandingPaginationDots';
import { useScreenBrightnessFull } from '../../ui/scanner/useScreenBrightnessFull';
import { MitVeloraModal } from '../../ui/sheets/MitVeloraModal';
import { DISPLAY_WIDTH } from '../../ui/theme/metrics';
import type { PurchasedProduct } from '../purchase/purchaseWire';

import { BoughtTicket } from './BoughtTicket';

const SEASON_CARD = 'MembershipSubscriptionProduct';
/** What else was bought has no code to show. */
const withCode = ['TicketProduct', 'RideTicketProduct', 'PackageProduct', SEASON_CARD];

function BoughtProduct({ VisualId, ProductType }: PurchasedProduct) {
  const tickets = useAppSelector(mitVeloraSelector.tickets);
  if (ProductType === SEASON_CARD) return VisualId ? <VeloraPassDetails item={VisualId} /> : null;
  const ticket = tickets?.find(({ visualId }) => visualId === VisualId);
  return ticket ? <BoughtTicket ticket={ticket} /> : null;
}

/** The codes of everything that was bought, a page for each. */
export function AppShopRecieptScene({ route }: SceneProps<'APP_SHOP_RECIEPT'>) {
  const products = route.params.products.filter(({ ProductType }) =>
    withCode.includes(ProductType),
  );
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const { bottom } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const progress = useSharedValue(0);
  useScreenBrightnessFull();
  useEffect(() => {
    if (!isLoggedIn) navigationService.removeFromFlow(['APP_SHOP_RECIEPT']);
  }, [isLoggedIn]);

  return (
    <MitVeloraModal fullScreen>
      <View
        style={styles.pages}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {height > 0 && (
          <Carousel
            items={products}
            itemWidth={DISPLAY_WIDTH}
            height={height}
            keyOf={({ VisualId }, index) => `${VisualId} ${index}`}
            renderItem={(product) => (
              <View style={{ width: DISPLAY_WIDTH, height }}>
                <BoughtProduct {...product} />
              </View>
            )}
            onIndexChange={(index) => {
              progress.value = withTiming(index);
            }}
          />
        )}
      </View>
      <View style={[styles.dots, { bottom: bottom + 30 }]}>
        <ExpandingPaginationDots progress={progress} itemsLength={products.length} />
      </View>
    </MitVeloraModal>
  );
}

const styles = StyleSheet.create({
  pages: { flex: 1 },
  dots: { position: 'absolute', alignSelf: 'center' },
});
