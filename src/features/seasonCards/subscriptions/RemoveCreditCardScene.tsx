import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { removeCreditCardRequest } from '@/features/seasonCards/payment/membershipPaymentActions';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Button } from '@/ui/buttons/Button';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { subscriptionCards } from './subscriptionCards';
import { SubscriptionPage } from './SubscriptionPage';

const color = colors.identity.shopGrey;

/** Removes a saved payment card, unless season cards are paid with it. */
export function RemoveCreditCardScene({ route }: SceneProps<'REMOVE_CREDIT_CARD_SCENE'>) {
  const { card } = route.params;
  const dispatch = useAppDispatch();
  return (
    <SubscriptionPage hasOrnaments titleId="AppRemoveCreditCardTitle">
      {card.isRemovable ? (
        <>
          <TextPlain
            center
            size="large"
            text={`${card.typeName} ${card.maskedPan}`}
            color={color}
          />
          <TextPlain
            center
            size="medium"
            textId="AppRemoveCreditCardRemovableNotice1"
            color={color}
            style={styles.notice}
          />
          <TextPlain
            center
            size="medium"
            textId="AppRemoveCreditCardRemovableNotice2"
            color={color}
          />
          <Button
            titleId="AppRemoveCreditCardRemovableButton"
            outerStyle={styles.apart}
            onPress={() => dispatch(removeCreditCardRequest(card.id))}
          />
        </>
      ) : (
        <NeededCard cardId={card.id} />
      )}
    </SubscriptionPage>
  );
}

function NeededCard({ cardId }: { cardId: string }) {
  const getText = useGetText();
  const paidCards = useAppSelector(subscriptionCards).filter(
    ({ pass }) => pass.paymentMethodId === cardId,
  );
  const list = paidCards.map(({ visualId }) => `<p><strong>• ${visualId}</strong></p>`).join('');
  const text = getText('AppRemoveCreditCardNotRemovableText');
  return (
    <>
      <ParsedTextHtml
        center
        fontSize={16}
        lineHeight={24}
        color={color}
        text={text.replace('{placeholder.visualIds}', () => list)}
        style={styles.notice}
      />
      <Button
        titleId="AppRemoveCreditCardNotRemovableButton"
        outerStyle={styles.apart}
        onPress={navigationService.goBack}
      />
    </>
  );
}

const styles = StyleSheet.create({
  notice: { marginTop: 26, marginBottom: 10 },
  apart: { marginTop: 36 },
});
