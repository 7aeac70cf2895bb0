import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { showAlert } from '@/core/alerts/alerts';
import { smallDevice } from '@/core/config/buildConfig';
import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { startLoginRequest } from '@/features/account/flow/flowActions';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { rideSelector } from '@/features/park/places/rideSlice';
import { productsSelector } from '@/features/park/products/productsSlice';
import { AcceptTerms } from '@/features/shop/basket/AcceptTerms';
import { QuantityStepper } from '@/features/shop/product/QuantityStepper';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { Georgia } from '@/ui/theme/fonts';

import { createRideTicketBasketForCheckout } from './rideBasketActions';
import { RideTicketBar } from './RideTicketBar';
import { useRideTicketReports } from './useRideTicketReports';

const DEFAULT_MAX_COUNT = 30;

/** Sells tickets for a single ride, without the basket screen. */
export const RideBuyTicketScene = ({ route }: SceneProps<'RIDE_BUY_TICKET_SCENE'>) => (
  // After the code of another ride, the number and the consent begin again.
  <RideTicketPurchase key={route.params.id} id={route.params.id} />
);

function RideTicketPurchase({ id }: { id: string }) {
  const title = useAppSelector((state) => rideSelector.getRide(state, id))?.title ?? '';
  const product = useAppSelector(productsSelector.getShopRide(id));
  const price = useAppSelector(productsSelector.getProductPrice(product?.id))?.priceWithDiscount;
  const isBusy = useAppSelector((state) => spinnerSelector.spinners(state).length > 0);
  const [quantity, setQuantity] = useState(1);
  const [isAccepted, setIsAccepted] = useState(false);
  const buy = useBuy(product?.id, quantity);
  const { plu, maxBuyCount } = product ?? {};
  const trackBuying = useRideTicketReports({ id, title, plu, price: price ?? 0, quantity });
  useCloseWithoutPrice(price);

  return (
    <Page
      header="floating"
      style={styles.content}
      foot={
        <RideTicketBar
          total={quantity * (price ?? 0)}
          disabled={!isAccepted || isBusy}
          onBuy={() => {
            trackBuying();
            buy();
          }}
        />
      }
    >
      <Img aria-hidden imageConfig={images.singleTicket} width={smallDevice ? 110 : undefined} />
      <TextPlain
        center
        gold
        size="xl"
        textId="RideBuySingleTicketFor"
        textStyle={Georgia.italic}
        style={styles.lead}
      />
      <PageTitle adjustsFontSizeToFit size="xl" numberOfLines={1} title={title} />
      <View style={styles.stepper}>
        <QuantityStepper
          count={quantity}
          name={title}
          canLower={quantity > 1 && !isBusy}
          canRaise={quantity < (maxBuyCount || DEFAULT_MAX_COUNT) && !isBusy}
          onChange={setQuantity}
        />
      </View>
      <Img gold imageConfig={images.decorFleurDown} style={styles.ornament} />
      <AcceptTerms
        accepted={isAccepted}
        onChange={setIsAccepted}
        textId="RevurozavaSummaryTermsAndConditions"
      />
    </Page>
  );
}

/** Only members can buy. After a login the purchase continues without another tap. */
function useBuy(productId: string | undefined, quantity: number) {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(mitVeloraSelector.hasLogin);
  const [isWaiting, setIsWaiting] = useState(false);
  const logInFirst = useCallback(() => {
    setIsWaiting(true);
    // A login may still be open that was asked for by another purchase, which would then continue.
    navigationService.removeLoginFlow();
    dispatch(startLoginRequest(MitVeloraFlowContexts.NORMAL));
  }, [dispatch]);
  useEffect(() => {
    if (!isWaiting || !isLoggedIn || !productId) return;
    setIsWaiting(false);
    const logInAgain = () => {
      logInFirst();
      void showAlert({ title: 'PurchaseLoginAgainTitle', text: 'PurchaseLoginAgainText' });
    };
    dispatch(createRideTicketBasketForCheckout(productId, quantity, logInAgain));
  }, [dispatch, isWaiting, isLoggedIn, productId, quantity, logInFirst]);
  return isLoggedIn ? () => setIsWaiting(true) : logInFirst;
}

/** Closes the screen with an alert if the app does not sell tickets for this ride. */
function useCloseWithoutPrice(price: number | undefined) {
  const hasPrices = useAppSelector((state) => productsSelector.basePrices(state).length > 0);
  useEffect(() => {
    if (price !== undefined || !hasPrices) return;
    navigationService.removeFromFlow(['RIDE_BUY_TICKET_SCENE']);
    void showAlert({ text: 'SingleRideNoRide' });
  }, [hasPrices, price]);
}

/** Also on a small phone, the checkbox must be visible without scrolling. */
const GAP = smallDevice ? 10 : 20;

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingHorizontal: 26 },
  lead: { marginTop: GAP },
  stepper: { marginTop: GAP },
  ornament: { marginVertical: GAP },
});
