import { useMemo, useState, type ComponentType } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { useOpenBenefit } from '@/features/zul/benefits/useOpenBenefit';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Carousel } from '@/ui/carousel/Carousel';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { ZulCarouselFulgoItem } from './ZulCarouselFulgoItem';

const TILE_WIDTH = 0.8 * DISPLAY_WIDTH;
const PAGE_WIDTH = TILE_WIDTH + 20;
const HEIGHT = 244;

/** So often a row that goes round repeats itself: nobody swipes to its end. */
const ROUNDS = 100;

type Props = {
  benefits?: ZulBenefit[];
  /** Told which benefit has come to the front. */
  onSnapToItem?: (index: number) => void;
  itemComponent?: ComponentType<{ benefit: ZulBenefit; width: number }>;
  style?: StyleProp<ViewStyle>;
};

/** Benefits side by side; more than two go round. A press opens one. */
export function ZulCarousel({
  benefits = [],
  onSnapToItem,
  itemComponent: Tile = ZulCarouselFulgoItem,
  style,
}: Props) {
  const open = useOpenBenefit();
  const count = benefits.length;
  const rounds = count > 2 ? ROUNDS : 1;
  const middle = Math.floor(rounds / 2) * count;
  const [front, setFront] = useState(middle);
  const row = useMemo(
    () => Array.from({ length: rounds }, () => benefits).flat(),
    [rounds, benefits],
  );
  const roundOf = (index: number) => Math.floor(index / count);
  const snap = (index: number) => {
    setFront(index);
    onSnapToItem?.(index % count);
  };
  return (
    <View style={[styles.strip, style]}>
      <Carousel
        // Another length is another circle.
        key={rounds * count}
        items={row}
        itemWidth={PAGE_WIDTH}
        height={HEIGHT}
        sideSpace={(DISPLAY_WIDTH - PAGE_WIDTH) / 2}
        startIndex={middle}
        keyOf={({ id }, index) => `${id} ${roundOf(index)}`}
        onIndexChange={snap}
        renderItem={(benefit, index) => {
          // Who listens or goes by keyboard meets each of them once.
          const isCopy = roundOf(index) !== roundOf(front);
          return (
            <ButtonWrapper
              aria-hidden={isCopy}
              tabIndex={isCopy ? -1 : 0}
              onPress={() => open(benefit)}
              style={styles.page}
            >
              <Tile benefit={benefit} width={TILE_WIDTH} />
            </ButtonWrapper>
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { width: DISPLAY_WIDTH, height: HEIGHT },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
