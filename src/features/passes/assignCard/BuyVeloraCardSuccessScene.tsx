import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { addSpinnerWithId, removeSpinnerWithId } from '@/core/sagas/spinnersSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { SECOND } from '@/core/time/durations';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { startRecommendedActionRequest } from '@/features/passes/recommendedActions/recommendedActionActions';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { Button } from '@/ui/buttons/Button';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextIconFont } from '@/ui/text/TextIconFont';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { assignCardSelectors } from './assignCardSlice';

/**
 * The bought card as it is now: it may have got its holder, but not the photo. Undefined if there are
 * several. The account contains them some seconds after the purchase.
 */
function useBoughtCard() {
  const bought = useAppSelector(assignCardSelectors.justPurchasedPass);
  const cards = useAppSelector(mitVeloraSelector.passes);
  const card = cards?.find(({ visualId }) => visualId === bought?.visualId);
  const count = cards?.length ?? 0;
  const [countBefore] = useState(count);
  return { card, hasArrived: Boolean(card) || count > countBefore };
}

const SPINNER = 'BuyVeloraCardSuccessScene';
const PATIENCE_MS = 8 * SECOND;

/** Returns a function that calls `act` as soon as `isReady` is true, or after `PATIENCE_MS`. */
function useWhenReady(isReady: boolean, act: () => void) {
  const dispatch = useAppDispatch();
  const [isAsked, setIsAsked] = useState(false);
  const latest = useRef(act);
  useEffect(() => {
    latest.current = act;
  });
  useEffect(() => {
    if (!isAsked) return;
    dispatch(addSpinnerWithId(SPINNER));
    const goOn = () => {
      setIsAsked(false);
      latest.current();
    };
    const timer = setTimeout(goOn, isReady ? 0 : PATIENCE_MS);
    return () => {
      clearTimeout(timer);
      dispatch(removeSpinnerWithId(SPINNER));
    };
  }, [dispatch, isAsked, isReady]);
  return () => setIsAsked(true);
}

/** Thanks the user for buying season cards and continues to assigning them. */
export function BuyVeloraCardSuccessScene() {
  const dispatch = useAppDispatch();
  const { card, hasArrived } = useBoughtCard();
  const assignCards = useWhenReady(hasArrived, () => {
    if (card) {
      const action = card.details.hasUser ? 'SET_PHOTO' : 'SET_USER';
      dispatch(startRecommendedActionRequest(card, { action, titleLabelId: '' }));
      return;
    }
    // With several new cards, let the user choose which one to assign first.
    dispatch(appLinkRequest(scenes.getShopProductsScene()));
    dispatch(appLinkRequest(scenes.getMitVeloraScene('veloraCards')));
  });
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
      <Button titleId="BuyVeloraCardSuccessSceneButton" onPress={assignCards} />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { justifyContent: 'space-evenly' },
});
