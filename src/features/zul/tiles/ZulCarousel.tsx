import type { ComponentType } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { useOpenBenefit } from '@/features/zul/benefits/useOpenBenefit';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Carousel } from '@/ui/carousel/Carousel';
import { useFrontItem, type FrontItem } from '@/ui/carousel/useFrontItem';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { ZulCarouselFulgoItem } from './ZulCarouselFulgoItem';

const TILE_WIDTH = 0.8 * DISPLAY_WIDTH;
const PAGE_WIDTH = TILE_WIDTH + 20;
const HEIGHT = 244;

type Props = {
  benefits?: ZulBenefit[];
  /** From `useFrontBenefit`. Only needed if the screen must know which benefit is in front. */
  front?: FrontItem<ZulBenefit>;
  itemComponent?: ComponentType<{ benefit: ZulBenefit; width: number }>;
  style?: StyleProp<ViewStyle>;
};

const keyOf = ({ id }: ZulBenefit) => id;

export const useFrontBenefit = (benefits: ZulBenefit[]) => useFrontItem(benefits, keyOf);

/** Carousel of benefits. With more than two it loops. A press opens the benefit. */
export function ZulCarousel({
  benefits = [],
  front,
  itemComponent: Tile = ZulCarouselFulgoItem,
  style,
}: Props) {
  const open = useOpenBenefit();
  return (
    <View style={[styles.strip, style]}>
      <Carousel
        loops
        items={benefits}
        front={front}
        itemWidth={PAGE_WIDTH}
        height={HEIGHT}
        sideSpace={(DISPLAY_WIDTH - PAGE_WIDTH) / 2}
        keyOf={keyOf}
        renderItem={(benefit, _, isCopy) => (
          <ButtonWrapper
            aria-hidden={isCopy}
            tabIndex={isCopy ? -1 : 0}
            onPress={() => open(benefit)}
            style={styles.page}
          >
            <Tile benefit={benefit} width={TILE_WIDTH} />
          </ButtonWrapper>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { width: DISPLAY_WIDTH, height: HEIGHT },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
