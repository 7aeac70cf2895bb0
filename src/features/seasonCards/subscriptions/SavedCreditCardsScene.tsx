import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getSavedCreditCardsRequest } from '@/features/seasonCards/payment/membershipPaymentActions';
import { membershipPaymentSelectors } from '@/features/seasonCards/payment/membershipPaymentSlice';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { TextView } from '@/ui/text/TextView';
import { Georgia } from '@/ui/theme/fonts';

import { RoundArrow } from './RoundArrow';
import { SavedCreditCardComponent } from './SavedCreditCardComponent';
import { SubscriptionPage } from './SubscriptionPage';

/** The member's saved payment cards. */
export function SavedCreditCardsScene() {
  const dispatch = useAppDispatch();
  const cards = useAppSelector(membershipPaymentSelectors.cards) ?? [];
  const [editMode, setEditMode] = useState(false);
  useEffect(() => {
    dispatch(getSavedCreditCardsRequest(false));
  }, [dispatch]);
  return (
    <SubscriptionPage titleId="AppSavedCreditCardsHeadline" textId="AppSavedCreditCardsSubtitle">
      <View style={styles.list}>
        {cards.map((card) => (
          <SavedCreditCardComponent key={card.id} card={card} editMode={editMode} />
        ))}
      </View>
      {cards.length > 0 && (
        <ButtonWrapper hitSlop={8} style={styles.edit} onPress={() => setEditMode(!editMode)}>
          <TextView
            noPadding
            textId={editMode ? 'AppSavedCreditCardsSaveButton' : 'AppSavedCreditCardsChangeButton'}
            colorId="gold"
            font={editFont}
          />
          <RoundArrow />
        </ButtonWrapper>
      )}
    </SubscriptionPage>
  );
}

const editFont = { ...Georgia.italic, fontSize: 17, lineHeight: 22 };

const styles = StyleSheet.create({
  list: { gap: 10, marginTop: 26 },
  edit: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 10, padding: 14 },
});
