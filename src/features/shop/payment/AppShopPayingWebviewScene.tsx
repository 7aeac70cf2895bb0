import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { showAlert } from '@/core/alerts/alerts';
import { useOccupied } from '@/core/interruptions/useOccupied';
import { useGetText } from '@/core/language/useGetText';
import { addSpinnerWithId, removeSpinnerWithId, spinnerSelector } from '@/core/sagas/spinnersSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import {
  paymentPageCancelled,
  placeOrderRequest,
} from '@/features/shop/openPayments/openPaymentActions';
import { purchaseSelectors, setPaymentUrl } from '@/features/shop/purchase/purchaseSlice';
import { openFromPage } from '@/navigation/links/openOutside';
import { navigationService } from '@/navigation/navigationService';
import { PaymentPage } from '@/platform/PaymentPage';
import { renderPageFailed } from '@/ui/content/PageFailed';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';

import { AboutPayment } from './AboutPayment';
import { isPaymentSite, readPaymentEnd } from './paymentAddresses';

const SPINNER = 'AppShopPayingWebviewScene';
/** Hides the busy overlay after 20 s, so that the user can close a page that does not load. */
const SPINNER_TIMEOUT_MS = 20_000;

/** The payment page of the bank, or the page of a subscription agreement. Closes automatically. */
export function AppShopPayingWebviewScene() {
  useOccupied('payment');
  const { top, bottom } = useSafeAreaInsets();
  const getText = useGetText();
  const url = useAppSelector(purchaseSelectors.paymentUrl);
  const onLoad = usePageSpinner(Boolean(url));
  useAutoClose(Boolean(url));
  const handleAddress = usePaymentEnd();

  return (
    <Layout>
      <SceneBackground theme="light" />
      {url ? (
        <View style={[styles.page, { paddingTop: top + 12, paddingBottom: bottom }]}>
          <AboutPayment />
          <PaymentPage
            url={url}
            title={getText('PaymentTypeCreditCard')}
            accepts={isPaymentSite}
            onNavigate={handleAddress}
            onOutside={(address) => {
              onLoad();
              openFromPage(address);
            }}
            onLoad={onLoad}
            renderError={renderPageFailed}
          />
        </View>
      ) : null}
    </Layout>
  );
}

/** Shows the busy overlay until the page has loaded. */
function usePageSpinner(isOpen: boolean) {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(true);
  useEffect(() => {
    if (!isOpen || !isLoading) return;
    dispatch(addSpinnerWithId(SPINNER));
    const timer = setTimeout(() => setIsLoading(false), SPINNER_TIMEOUT_MS);
    return () => {
      clearTimeout(timer);
      dispatch(removeSpinnerWithId(SPINNER));
    };
  }, [dispatch, isOpen, isLoading]);
  return () => setIsLoading(false);
}

/** Closes the screen when it has no page and the app is not busy. */
function useAutoClose(isOpen: boolean) {
  const dispatch = useAppDispatch();
  const isBusy = useAppSelector((state) => spinnerSelector.spinners(state).length > 0);
  useEffect(() => {
    if (!isOpen && !isBusy) navigationService.removeFromFlow(['APP_SHOP_PAYING_WEBVIEW_SCENE']);
  }, [isOpen, isBusy]);
  useEffect(() => () => void dispatch(setPaymentUrl('')), [dispatch]);
}

/** Returns a function that checks the addresses of the page and handles the end of the payment. */
function usePaymentEnd() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const isHandled = useRef(false);
  return (address: string) => {
    const result = readPaymentEnd(address);
    if (!result || isHandled.current) return;
    isHandled.current = true;
    if (result !== 'cancelled') dispatch(placeOrderRequest(result));
    else {
      dispatch(paymentPageCancelled());
      void showAlert({
        title: 'PurchasePaymentFailureErrorTitle',
        // The park can leave this text empty.
        text: { raw: getText('PurchasePaymentFailureErrorBody', ' ').trim() },
        // A link may have opened another screen in the meantime.
        onOk: () => navigationService.removeFromFlow(['APP_SHOP_PAYING_SCENE']),
      });
    }
    // The page has ended, so the screen closes when the app is no longer busy.
    dispatch(setPaymentUrl(''));
  };
}

const styles = StyleSheet.create({
  page: { flex: 1 },
});
