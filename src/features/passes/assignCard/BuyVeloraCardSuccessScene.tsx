import { StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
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

const setUser = { action: 'SET_USER', titleLabelId: '' } as const;

/** Thanks the user for buying season cards and continues to assigning them. */
export function BuyVeloraCardSuccessScene() {
  const dispatch = useAppDispatch();
  const card = useAppSelector(assignCardSelectors.justPurchasedPass);
  const assignCards = () => {
    if (card) {
      dispatch(startRecommendedActionRequest(card, setUser));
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
