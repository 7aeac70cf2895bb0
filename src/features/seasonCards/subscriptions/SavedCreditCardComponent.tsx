import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import type { MembershipSavedCreditCard } from '@/features/seasonCards/payment/assembleSavedCards';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

type Props = { card: MembershipSavedCreditCard; editMode: boolean };

const { badRed, dustyRed, shopGrey, white } = colors.identity;

/** A saved payment card. In edit mode a tap opens the page that removes it. */
export function SavedCreditCardComponent({ card, editMode }: Props) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const name = `${card.typeName} ${card.maskedPan}`;
  return (
    <ButtonWrapper
      disabled={!editMode}
      aria-label={editMode ? `${getText('AppRemoveCreditCardTitle')}: ${name}` : name}
      style={styles.row}
      onPress={() => dispatch(appLinkRequest(mitVeloraScenes.getRemoveCreditCardScene(card)))}
    >
      <Img imageConfig={images.creditCard} width={38} />
      <View style={styles.texts}>
        <TextPlain bold noPadding size="medium" text={name} color={shopGrey} />
        {card.expired && (
          <TextPlain noPadding textId="AppSavedCreditCardsExpired" color={dustyRed} />
        )}
      </View>
      {editMode && (
        <View style={styles.remove}>
          <View style={styles.diamond} />
          <View style={styles.minus} />
        </View>
      )}
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  row: {
    ...boxShadowSmall,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 72,
    paddingVertical: 12,
    paddingHorizontal: 18,
    borderRadius: 10,
    backgroundColor: white,
  },
  texts: { flex: 1, gap: 4 },
  remove: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  diamond: {
    position: 'absolute',
    width: 22,
    height: 22,
    backgroundColor: badRed,
    transform: [{ rotate: '45deg' }],
  },
  minus: { width: 12, height: 2, backgroundColor: white },
});
