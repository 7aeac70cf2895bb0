import { StyleSheet, View } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';

import { SubscriptionPage } from './SubscriptionPage';

type Props = SceneProps<'MEMBERSHIP_ADD_PAYMENT_SUCCESS_SCENE'>;

/** Confirms the new payment method of a season card. */
export function MembershipAddPaymentSuccessScene({ route }: Props) {
  const dispatch = useAppDispatch();
  const texts = route.params.changedCard
    ? ({
        titleId: 'AppMySubscriptionsChangeCardReceiptTitle',
        textId: 'AppMySubscriptionsChangeCardReceiptText',
      } as const)
    : ({ titleId: 'AddPaymentToMembershipSuccessSceneBody' } as const);
  return (
    <SubscriptionPage {...texts}>
      <View style={styles.picture}>
        <Img gold aria-hidden imageConfig={images.checkCircle} />
      </View>
      <Button
        titleId="AddPaymentToMembershipSuccessSceneButton"
        onPress={() => dispatch(appLinkRequest(scenes.getMitVeloraScene('veloraCards')))}
      />
    </SubscriptionPage>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', marginVertical: 50 },
});
