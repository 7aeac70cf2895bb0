import { useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useEqualSelector } from '@/core/store/hooks';
import type { HubContentProps } from '@/features/account/hub/hubContent';
import { PASS_OVERLAY_PASS_WIDTH } from '@/features/passes/carousel/carouselSizes';
import { PassOverlayCarousel } from '@/features/passes/carousel/PassOverlayCarousel';
import { useSectionJump } from '@/features/passes/carousel/useSectionJump';
import { useStackArea } from '@/features/passes/carousel/useStackArea';
import { useAwaitedAccount } from '@/features/passes/onTheirWay/awaitedAccount';
import { MoreOnItsWay, PurchaseOnItsWay } from '@/features/passes/onTheirWay/PurchaseOnItsWay';
import { useIsPurchaseOnItsWay } from '@/features/passes/onTheirWay/purchasesOnTheirWay';
import { useOutOfReach } from '@/platform/keyboardAccess';
import { nativeDriver } from '@/platform/nativeDriver';
import { PillSwitch } from '@/ui/controls/PillSwitch';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { myVeloraCardsSelector, newVeloraCardsSelector } from './cardSelectors';

type Part = 'newCards' | 'myCards';

const sections = ['newCards', 'myCards', 'otherCards'] as const;

/** Two stacks: the member's season cards, and new cards without a holder. */
export function CategoryContentVeloraCards(props: HubContentProps) {
  const getText = useGetText();
  const myCards = useEqualSelector(myVeloraCardsSelector);
  const newCards = useEqualSelector(newVeloraCardsSelector);
  const isOnItsWay = useIsPurchaseOnItsWay('cards');
  const stackArea = useStackArea();
  const defaultPart: Part = myCards.length ? 'myCards' : 'newCards';
  const [part, setPart] = useState(defaultPart);

  // When a card gets a holder it moves to the other stack: show that stack.
  const [cardCount, setCardCount] = useState(myCards.length);
  if (cardCount !== myCards.length) {
    setCardCount(myCards.length);
    setPart(defaultPart);
  }
  // `newCards` always contains the tile that adds a card.
  const hasNewCards = newCards.length > 1;
  const hasCards = myCards.length > 0 || hasNewCards;
  // They may have been bought on another phone, a moment ago.
  useAwaitedAccount(!hasCards && !isOnItsWay);
  // A link waits until the cards are loaded.
  useSectionJump(props, hasCards ? sections : [], (wanted) => {
    // The member has given away a new card, and may go on with the next one.
    if (wanted === 'otherCards' && hasNewCards) return;
    setPart(wanted === 'newCards' ? wanted : defaultPart);
  });

  const options = useMemo(() => {
    const option = (value: Part, label: string) => ({ value, label: label.toUpperCase() });
    return [
      option('newCards', getText('VeloraCardsNewCardsLabel')),
      ...(myCards.length ? [option('myCards', getText('VeloraCardsMyCardsLabel'))] : []),
    ];
  }, [getText, myCards.length]);

  const stack = {
    itemWidth: PASS_OVERLAY_PASS_WIDTH,
    detailsText: hasCards ? ('VeloraCardsDetailsLabel' as const) : undefined,
  };
  if (!hasCards && isOnItsWay) return <PurchaseOnItsWay />;
  return (
    <View style={hasCards && styles.below}>
      {hasCards && <PillSwitch options={options} value={part} onChange={setPart} />}
      {isOnItsWay && hasNewCards && <MoreOnItsWay />}
      <View style={stackArea}>
        <Layer isShown={part === 'newCards'}>
          {isOnItsWay && !hasNewCards ? (
            <PurchaseOnItsWay />
          ) : (
            <PassOverlayCarousel
              {...stack}
              items={newCards}
              itemType="pass-new"
              indexName="passNewCarouselIndex"
            />
          )}
        </Layer>
        <Layer isShown={part === 'myCards'}>
          <PassOverlayCarousel
            {...stack}
            items={myCards}
            itemType="pass"
            indexName="passCarouselIndex"
          />
        </Layer>
      </View>
    </View>
  );
}

/** Slides in from the left when shown. Stays outside the screen while hidden. */
function Layer({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const [shown] = useState(() => new Animated.Value(isShown ? 1 : 0));
  useEffect(() => {
    const toValue = isShown ? 1 : 0;
    Animated.timing(shown, { toValue, duration: 300, useNativeDriver: nativeDriver }).start();
  }, [isShown, shown]);
  const layer = useRef<View>(null);
  const outOfReach = useOutOfReach(layer, !isShown);
  const translateX = shown.interpolate({
    inputRange: [0, 0.2, 1],
    outputRange: [-DISPLAY_WIDTH, 0, 0],
  });
  return (
    <Animated.View
      ref={layer}
      {...outOfReach}
      style={[!isShown && styles.behind, { opacity: shown, transform: [{ translateX }] }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  below: { paddingTop: 24 },
  /** Takes no space, so that the visible layer sets the height. */
  behind: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
