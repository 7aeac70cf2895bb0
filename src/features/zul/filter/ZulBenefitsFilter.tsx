import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useMinute } from '@/core/time/useMinute';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { isBenefitCurrent } from '@/features/zul/benefits/benefitRules';
import { FilterChip } from '@/ui/controls/FilterChip';

import { ZulBenefitFilterScrollView } from './ZulBenefitFilterScrollView';
import { ZulBenefitsGrid } from './ZulBenefitsGrid';

/** Maps category ids to labels, for all benefits including future ones. */
function getCategories(benefits: ZulBenefit[]) {
  const labels = new Map<string, string>();
  for (const { categoryId, categoryLabel } of benefits.flatMap(({ categories }) => categories)) {
    if (!labels.has(categoryId)) labels.set(categoryId, categoryLabel);
  }
  return labels;
}

/** Current benefits in the selected categories, or in all if none is selected. No duplicates. */
function getShown(benefits: ZulBenefit[], selected: string[], now: number) {
  const current = benefits.filter((benefit) => isBenefitCurrent(benefit, now));
  const isFirst = ({ id }: ZulBenefit, index: number) =>
    current.findIndex((other) => other.id === id) === index;
  const isChosen = ({ categories }: ZulBenefit) =>
    selected.length === 0 || categories.some(({ categoryId }) => selected.includes(categoryId));
  return current.filter(isFirst).filter(isChosen);
}

type Props = {
  benefits?: ZulBenefit[];
  /** Adds a scroll view that keeps the filter within reach. */
  scrollviewWrap?: boolean;
};

/** List of benefits with filter chips for their categories. */
export function ZulBenefitsFilter({ benefits = [], scrollviewWrap = false }: Props) {
  const [chosen, setChosen] = useState<string[]>([]);
  const [filtersHeight, setFiltersHeight] = useState(0);
  const now = useMinute();
  const categories = getCategories(benefits);
  // Ignore selected categories that are no longer in the data.
  const selected = chosen.filter((id) => categories.has(id));

  const toggle = (id: string) => {
    const next = selected.includes(id) ? selected.filter((one) => one !== id) : [...selected, id];
    setChosen(next);
    trackingServices.trackFilter('zul filter activated', {
      state: 'zul - benefit grid',
      filterName: id,
      filterString: next.join('|'),
    });
  };
  const chips = [...categories].map(([id, label]) => (
    <FilterChip
      key={id}
      label={label}
      selected={selected.includes(id)}
      onPress={() => toggle(id)}
    />
  ));
  const content = (
    <>
      <View
        style={[styles.chips, chips.length > 0 && styles.apart]}
        onLayout={({ nativeEvent }) =>
          setFiltersHeight((height) => nativeEvent.layout.height || height)
        }
      >
        {chips}
      </View>
      <ZulBenefitsGrid benefits={getShown(benefits, selected, now)} />
    </>
  );
  if (!scrollviewWrap) return <View>{content}</View>;
  return (
    <ZulBenefitFilterScrollView
      filtersHeight={filtersHeight}
      filterDrawer={<View style={styles.chips}>{chips}</View>}
    >
      {content}
    </ZulBenefitFilterScrollView>
  );
}

const styles = StyleSheet.create({
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 8,
    marginHorizontal: 20,
  },
  apart: { paddingBottom: 24 },
});
