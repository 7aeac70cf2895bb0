import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppDispatch, useEqualSelector } from '../../core/app/hooks';
import type { SceneProps } from '../../navigation/scenes/sceneConfig';
import { ExpandingPaginationDots } from '../../ui/carousel/ExpandingPaginationDots';
import { useScreenBrightnessFull } from '../../ui/scanner/useScreenBrightnessFull';
import { MitVeloraModal } from '../../ui/sheets/MitVeloraModal';
import { colors } from '../../ui/theme/colors';
import { DISPLAY_WIDTH } from '../../ui/theme/metrics';
import { myVeloraCardsIdsSelector } from '../cards/cardSelectors';
import { Pager } from '../carousel/Pager';
import { ProfileSceneActions } from '../hub/profileSceneSlice';

import { VeloraPassDetails } from './VeloraPassDetails';

/** The member's season cards side by side, each with its code for the gate. */
export function VeloraCardDetailsScene({ route }: SceneProps<'VELORA_CARD_DETAILS_START_SCENE'>) {
  const { bottom } = useSafeAreaInsets();
  const cards = useEqualSelector(myVeloraCardsIdsSelector);
  const [startIndex] = useState(route.params.index);
  const position = useSharedValue(startIndex);
  useScreenBrightnessFull();
  const onFront = useSeenCard(startIndex);
  return (
    <MitVeloraModal fullScreen>
      <Pager
        // A pager cannot follow a card that goes.
        key={cards.join()}
        items={cards}
        keyOf={(visualId) => visualId}
        renderItem={(visualId) => <VeloraPassDetails item={visualId} />}
        pageWidth={DISPLAY_WIDTH}
        startIndex={Math.min(startIndex, cards.length - 1)}
        position={position}
        onFront={onFront}
        style={styles.pager}
      />
      {cards.length > 1 && (
        <View style={[styles.dots, { bottom: bottom + 10 }]}>
          <ExpandingPaginationDots itemsLength={cards.length} progress={position} />
        </View>
      )}
    </MitVeloraModal>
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

const styles = StyleSheet.create({
  pager: { flex: 1, width: DISPLAY_WIDTH },
  /** Stand out from whatever scrolls beneath them. */
  dots: {
    position: 'absolute',
    alignSelf: 'center',
    padding: 7,
    borderRadius: 10,
    backgroundColor: colors.toRgba(colors.identity.ivoryLight, 0.9),
    pointerEvents: 'none',
  },
});
