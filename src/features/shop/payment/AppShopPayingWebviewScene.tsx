import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { showAlert } from '@/core/alerts/alerts';
import { useGetText } from '@/core/language/useGetText';
import { addSpinnerWithId, removeSpinnerWithId, spinnerSelector } from '@/core/sagas/spinnersSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mobilePaySubscriptionFinalizePurchase } from '@/features/shop/mobilePay/mobilePayActions';
import { purchaseSelectors, setPaymentUrl } from '@/features/shop/purchase/purchaseSlice';
import { openOutside } from '@/navigation/links/openOutside';
import { navigationService } from '@/navigation/navigationService';
import { PaymentPage } from '@/platform/PaymentPage';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';

import { AboutPayment } from './AboutPayment';
import { forgetOpenPayment } from './openPayment';
import { placeOrderRequest } from './paymentActions';
import { isPaymentSite, readPaymentEnd } from './paymentAddresses';

const SPINNER = 'AppShopPayingWebviewScene';
/** A bank's page that loads for ever may be closed. */
const PATIENCE = 20_000;

/** The page of the bank, or of the agreement on a subscription. It closes by itself. */
export function AppShopPayingWebviewScene() {
  const { top, bottom } = useSafeAreaInsets();
  const getText = useGetText();
  const url = useAppSelector(purchaseSelectors.paymentUrl);
  const [isFinished, setIsFinished] = useState(false);
  const isOpen = Boolean(url) && !isFinished;
  const onLoad = useOwnSpinner(isOpen);
  useSelfClosing(isOpen);
  const end = useEnd(() => setIsFinished(true));

  return (
    <Layout>
      <SceneBackground theme="light" />
      {isOpen && url && (
        <View style={[styles.page, { paddingTop: top + 12, paddingBottom: bottom }]}>
          <AboutPayment />
          <PaymentPage
            url={url}
            title={getText('PaymentTypeCreditCard')}
            accepts={isPaymentSite}
            onNavigate={end}
            onOutside={(address) => {
              onLoad();
              void openOutside(address);
            }}
            onLoad={onLoad}
          />
        </View>
      )}
    </Layout>
  );
}

/** The busy overlay stays until the page can be seen. */
function useOwnSpinner(isOpen: boolean) {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(true);
  useEffect(() => {
    if (!isOpen || !isLoading) return;
    dispatch(addSpinnerWithId(SPINNER));
    const timer = setTimeout(() => setIsLoading(false), PATIENCE);
    return () => {
      clearTimeout(timer);
      dispatch(removeSpinnerWithId(SPINNER));
    };
  }, [dispatch, isOpen, isLoading]);
  return () => setIsLoading(false);
}

/** Without a page, and with nobody at work on one, there is nothing to wait for. */
function useSelfClosing(isOpen: boolean) {
  const dispatch = useAppDispatch();
  const isBusy = useAppSelector((state) => spinnerSelector.spinners(state).length > 0);
  useEffect(() => {
    if (!isOpen && !isBusy) navigationService.removeFromFlow(['APP_SHOP_PAYING_WEBVIEW_SCENE']);
  }, [isOpen, isBusy]);
  useEffect(() => () => void dispatch(setPaymentUrl('')), [dispatch]);
}

/** Does once what the page's last address asks for. */
function useEnd(onEnd: () => void) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const isTold = useRef(false);
  return (address: string) => {
    const result = readPaymentEnd(address);
    if (!result || isTold.current) return;
    isTold.current = true;
    if (result.kind === 'paid') dispatch(placeOrderRequest(result.order));
    else if (result.kind === 'agreed') dispatch(mobilePaySubscriptionFinalizePurchase(result.url));
    else {
      void forgetOpenPayment();
      void showAlert({
        title: 'PurchasePaymentFailureErrorTitle',
        // The park may have no more to say than the title.
        text: { raw: getText('PurchasePaymentFailureErrorBody', ' ').trim() },
        onOk: navigationService.goBack,
      });
    }
    onEnd();
  };
}

const styles = StyleSheet.create({
  page: { flex: 1 },
});
