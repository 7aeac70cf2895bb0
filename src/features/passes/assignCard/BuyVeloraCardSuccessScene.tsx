import { StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { startRecommendedActionRequest } from '@/features/passes/recommendedActions/recommendedActionActions';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextIconFont } from '@/ui/text/TextIconFont';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { assignCardSelectors } from './assignCardSlice';
import { StepButton } from './StepButton';

/** The bought card as it is now: it may have got its holder, but not the photo. */
function useBoughtCard() {
  const bought = useAppSelector(assignCardSelectors.justPurchasedPass);
  const cards = useAppSelector(mitVeloraSelector.passes);
  return cards?.find(({ visualId }) => visualId === bought?.visualId);
}

/** Thanks the user for buying season cards and continues to assigning them. */
export function BuyVeloraCardSuccessScene() {
  const dispatch = useAppDispatch();
  const card = useBoughtCard();
  const assignCards = () => {
    if (card) {
      const action = card.details.hasUser ? 'SET_PHOTO' : 'SET_USER';
      dispatch(startRecommendedActionRequest(card, { action, titleLabelId: '' }));
      return;
    }
    // With several new cards, let the user choose which one to assign first.
    dispatch(appLinkRequest(scenes.getShopProductsScene()));
    dispatch(appLinkRequest(scenes.getMitVeloraScene('veloraCards')));
  };
  return (
    <Page header="floating" scrolling="never" style={styles.content}>
      <PageTitle
        adjustsFontSizeToFit
        size="xl"
        numberOfLines={2}
        titleId="BuyVeloraCardSuccessSceneNavTitle"
      />
      <TextIconFont
        caps
        titleId="BuyVeloraCardSuccessSceneTitle"
        fontSize={28}
        color={colors.identity.gold}
      />
      <TextPlain
        center
        size="intermediate"
        textId="BuyVeloraCardSuccessSceneBody"
        color={colors.identity.shopGrey}
      />
      <StepButton titleId="BuyVeloraCardSuccessSceneButton" onPress={assignCards} />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { justifyContent: 'space-evenly' },
});
