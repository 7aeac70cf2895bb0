import { StyleSheet, View } from 'react-native';

import { showAlert } from '@/core/alerts/alerts';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import {
  setAssignCardContext,
  setAssignCardPassConfig,
} from '@/features/passes/assignCard/assignCardSlice';
import type { FaceProps } from '@/features/passes/carousel/faceProps';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import { getCardKindLook } from '@/features/passes/records/cardKinds';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { covering } from '@/ui/images/covering';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

/** Starts assigning the card to the member or to another person. */
function useAssignment(visualId: string) {
  const dispatch = useAppDispatch();
  const contact = useAppSelector(mitVeloraSelector.primaryContact);
  const chooseCard = () =>
    dispatch(setAssignCardPassConfig({ visualId, imageUrl: '', recommendedAction: 'SET_USER' }));
  return {
    toMe: () => {
      if (!contact?.email || !contact.firstName) {
        void showAlert({
          title: 'AssignCardSelfProfileErrorTitle',
          text: 'AssignCardSelfProfileBody',
          onOk: () => dispatch(appLinkRequest(mitVeloraScenes.getEditProfileScene())),
        });
        return;
      }
      chooseCard();
      dispatch(setAssignCardContext('ASSIGN_CARD_SELF'));
      dispatch(appLinkRequest(revurozavaScenes.getAssignCardToSelfScene()));
    },
    toOther: () => {
      chooseCard();
      dispatch(appLinkRequest(revurozavaScenes.getAssignCardOtherGate()));
    },
  };
}

const Choice = (props: Pick<ButtonProps, 'titleId' | 'theme' | 'onPress'>) => (
  <Button buttonHeightOverride={40} style={styles.button} outerStyle={styles.choice} {...props} />
);

/** A new season card, with buttons to choose its holder. */
export function PassCarouselAddUserItem({
  item,
  itemWidth,
  itemHeight,
}: FaceProps<CardCarouselItem>) {
  const { toMe, toOther } = useAssignment(item.visualId);
  const { background, giftBackground, border } = getCardKindLook(item.pass.kindType);
  return (
    <View style={[styles.card, { width: itemWidth, height: itemHeight, borderColor: border }]}>
      <Img
        aria-hidden
        imageConfig={item.pass.isGiftcard ? giftBackground : background}
        resizeMode="cover"
        style={styles.picture}
      />
      <TextPlain center text={item.pageTitle} color={colors.identity.shopButtonGrey} />
      <TextPlain
        center
        size="large"
        textId="VeloraCardsSetUserDescription"
        color={colors.identity.shopButtonGrey}
      />
      <View style={styles.choices}>
        <Choice titleId="VeloraCardsSetUserMeLabel" onPress={toMe} />
        <Choice titleId="VeloraCardsSetUserOtherLabel" theme="dark" onPress={toOther} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 20,
    overflow: 'hidden',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderRadius: 12,
    backgroundColor: colors.identity.white,
  },
  picture: covering,
  choices: { flexDirection: 'row', gap: 14, marginTop: 8 },
  choice: { flex: 1 },
  button: { height: 40 },
});
