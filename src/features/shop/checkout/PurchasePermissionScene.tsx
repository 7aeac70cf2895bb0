import { StyleSheet } from 'react-native';

import { smallDevice } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch } from '@/core/store/hooks';
import { navigationService } from '@/navigation/navigationService';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { Heading } from '@/ui/text/Heading';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

import { setPermissionInPurchaseFlowRequest } from './buyerActions';

const { shopGrey, gold } = colors.identity;

/** Asks, once on each phone, whether the park may send emails to the buyer. */
export function PurchasePermissionScene() {
  const dispatch = useAppDispatch();
  const answer = (gotPermission: boolean) => () => {
    // Must be stored before the purchase continues, which would otherwise ask again.
    persistentStorage.purchasePermissionShown.set(true);
    navigationService.removeFromFlow(['PURCHASE_PERMISSION_SCENE']);
    dispatch(setPermissionInPurchaseFlowRequest(gotPermission));
  };
  return (
    <Page header="floating" style={styles.content}>
      <PageTitle size="xl" titleId="EmailPermissionNavTitle" style={styles.title} />
      <Img aria-hidden imageConfig={images.phoneHalf} width={smallDevice ? 130 : 220} />
      <Heading center size="large" titleId="EmailPermissionTitle" color={gold} />
      <ParsedTextHtml center textId="EmailPermissionPromptBody" color={shopGrey} fontSize={16} />
      <Button titleId="EmailPermissionAccept" outerStyle={styles.accept} onPress={answer(true)} />
      <Button
        theme="dark"
        titleId="EmailPermissionReject"
        outerStyle={styles.reject}
        onPress={answer(false)}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingHorizontal: 30 },
  title: { marginBottom: 14 },
  accept: { alignSelf: 'stretch', marginTop: 24 },
  reject: { alignSelf: 'stretch', marginTop: 14 },
});
