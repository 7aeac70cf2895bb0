import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import {
  myVeloraCardsIdsSelector,
  veloraCardByIdSelector,
} from '@/features/passes/cards/cardSelectors';
import { ProfileSceneActions } from '@/features/passes/carousel/profileSceneSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { PagesSheet } from '@/ui/carousel/PagesSheet';
import { useScreenBrightnessFull } from '@/ui/scanner/useScreenBrightnessFull';

import { VeloraPassDetails } from './VeloraPassDetails';

/** One page per season card, with the barcode for the gate. */
export function VeloraCardDetailsScene({ route }: SceneProps<'VELORA_CARD_DETAILS_START_SCENE'>) {
  const cards = useEqualSelector(myVeloraCardsIdsSelector);
  const [startIndex] = useState(route.params.index);
  const [seen, setSeen] = useState(cards[startIndex]);
  useCloseWithout(!seen || cards.includes(seen));
  const keepIndex = useSeenCard(startIndex);
  const first = useAppSelector(veloraCardByIdSelector(cards[startIndex]));
  const title = [first?.pass.firstName, first?.pageTitle].filter(Boolean).join(', ');
  useScreenBrightnessFull();
  return (
    <PagesSheet
      items={cards}
      keyOf={(visualId) => visualId}
      renderItem={(visualId) => <VeloraPassDetails item={visualId} isInFront={visualId === seen} />}
      startIndex={startIndex}
      title={title}
      onFront={(index) => {
        setSeen(cards[index]);
        keepIndex(index);
      }}
    />
  );
}

/** Closes this screen if its card has left the account, but no screen above it. */
function useCloseWithout(isHeld: boolean) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isHeld && isFocused) navigation.goBack();
  }, [isFocused, isHeld, navigation]);
}

/** The stack in the hub shows the card that was seen last, however this screen closes. */
function useSeenCard(startIndex: number) {
  const dispatch = useAppDispatch();
  const [index, setIndex] = useState(startIndex);
  useEffect(() => {
    dispatch(ProfileSceneActions.setPassCarouselIndex(index));
  }, [dispatch, index]);
  return setIndex;
}
