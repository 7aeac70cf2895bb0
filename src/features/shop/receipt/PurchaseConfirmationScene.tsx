import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useOccupied } from '@/core/interruptions/useOccupied';
import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { openMailApp } from '@/platform/mailApp';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { Spinner } from '@/ui/spinner/Spinner';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { sectionOfOrder, type PlacedOrder } from './newTickets';
import { isSentByMail } from './orderSize';
import { useReceipt } from './useReceipt';
import { useRidePhotoOffer } from './useRidePhotoOffer';

/** The texts of the button and at the end, for each kind of buyer. */
const buyers = {
  member: { button: 'PurchaseReceiptButtonText', mail: 'PurchaseReceiptLoggedInText' },
  newAccount: {
    button: 'PurchaseReceiptConfirmEmailButtonOpenMailApp',
    mail: 'PurchaseReceiptConfirmEmailText',
  },
  guest: {
    button: 'PurchaseReceiptNotLoggedInButtonOpenMailApp',
    mail: 'PurchaseReceiptNotLoggedInText',
  },
} satisfies Record<string, { button: TextId; mail: TextId }>;

function useBuyer(): keyof typeof buyers {
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const isNew = useAppSelector(purchaseSelectors.profileCreatedDuringPurchase);
  if (isLoggedIn) return 'member';
  return isNew ? 'newAccount' : 'guest';
}

const openMail = () => {
  void openMailApp();
  return true;
};

/** Thanks the buyer and says where to find the tickets. */
export function PurchaseConfirmationScene({ route }: SceneProps<'PURCHASE_CONFIRMATION_SCENE'>) {
  const { email, quantity } = route.params;
  const getText = useGetText();
  const buyer = useBuyer();
  const isLarge = isSentByMail(quantity);
  const leave = useLeave(route.params.order);
  const isOnItsWay = useReceipt(route.params.order?.products);
  useOccupied('missingCode', isOnItsWay);
  useRidePhotoOffer();
  const button =
    isLarge && buyer === 'member' ? 'PurchaseRecieptEmailButton' : buyers[buyer].button;

  return (
    <Page header="floating" style={styles.content}>
      <Img aria-hidden imageConfig={images.veloraMan} resizeMode="contain" style={styles.man} />
      <PageTitle titleId="PurchaseReceiptLoggedInTitle" style={styles.title} />
      <ParsedTextHtml
        center
        fontSize={17}
        color={shopGrey}
        textId={isLarge ? 'PurchaseRecieptEmailTickets' : 'PurchaseReceiptLoggedInDescription'}
        interceptLink={openMail}
      />
      <Button
        titleId={button}
        outerStyle={styles.button}
        onPress={buyer === 'member' ? leave : openMail}
      />
      <Img gold imageConfig={images.decorFleurDown} style={styles.ornament} />
      {Boolean(email) && (
        <ParsedTextHtml
          center
          fontSize={15}
          color={shopGrey}
          // A large order never comes into a new account.
          text={getText(
            buyers[isLarge && buyer === 'newAccount' ? 'guest' : buyer].mail,
          ).replaceAll('{placeholder.email}', () => email ?? '')}
          interceptLink={openMail}
        />
      )}
      {isOnItsWay && (
        <View style={styles.awaited}>
          <Spinner size={40} />
          <TextPlain center textId="PurchaseOnItsWay" color={shopGrey} />
        </View>
      )}
    </Page>
  );
}

/** Opens the account when the screen closes, after a ride photo the photos. Resets the shop tab. */
function useLeave(order: PlacedOrder | undefined) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isPhoto = order?.payment.purchaseContext === PURCHASE_FLOW_CONTEXT.RIDE_PHOTO;
  const section = useAppSelector((state) => (order ? sectionOfOrder(order)(state) : 'veloraCards'));

  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data: { action } }) => {
        // Only when the buyer closes the screen. A page that a link has opened must stay in front.
        if (isPhoto || !['GO_BACK', 'POP'].includes(action.type)) return;
        setTimeout(() => {
          navigationService.popToTab();
          navigationService.resetTab('SHOP_PRODUCTS_TAB');
          dispatch(appLinkRequest(scenes.getMitVeloraScene(section)));
        });
      }),
    [dispatch, navigation, isPhoto, section],
  );
  return () => {
    if (!isPhoto) {
      navigationService.goBack();
      return;
    }
    navigationService.removeFromFlow(['PURCHASE_CONFIRMATION_SCENE']);
    dispatch(appLinkRequest(scenes.getMitVeloraScene('tourPhotos')));
  };
}

const { shopGrey } = colors.identity;

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingHorizontal: 30 },
  man: { height: 300, flexShrink: 1 },
  title: { marginTop: 20 },
  button: { alignSelf: 'stretch', marginTop: 28 },
  ornament: { marginVertical: 24 },
  awaited: { alignItems: 'center', gap: 10, marginTop: 30 },
});
