import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { myVeloraCardsIdsSelector } from '@/features/passes/cards/cardSelectors';
import { PagesSheet } from '@/features/passes/carousel/PagesSheet';
import { ProfileSceneActions } from '@/features/passes/hub/profileSceneSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { useScreenBrightnessFull } from '@/ui/scanner/useScreenBrightnessFull';

import { VeloraPassDetails } from './VeloraPassDetails';

/** The member's season cards side by side, each with its code for the gate. */
export function VeloraCardDetailsScene({ route }: SceneProps<'VELORA_CARD_DETAILS_START_SCENE'>) {
  const cards = useEqualSelector(myVeloraCardsIdsSelector);
  const [startIndex] = useState(route.params.index);
  useScreenBrightnessFull();
  return (
    <PagesSheet
      items={cards}
      keyOf={(visualId) => visualId}
      renderItem={(visualId) => <VeloraPassDetails item={visualId} />}
      startIndex={startIndex}
      onFront={useSeenCard(startIndex)}
    />
  );
}

/** The stack of the hub stands on the card that was seen last, when this screen closes. */
function useSeenCard(startIndex: number) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const seen = useRef(startIndex);
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        dispatch(ProfileSceneActions.setPassCarouselIndex(seen.current));
      }),
    [dispatch, navigation],
  );
  return (index: number) => void (seen.current = index);
}
