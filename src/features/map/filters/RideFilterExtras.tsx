import type { Action } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useLocalizedCurrency, useLocalizedYear } from '@/core/language/languageService';
import type { TextId } from '@/core/language/textIds';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { allRides, filterActions, filterSelector } from '@/features/park/filters/filterSlice';
import { Separator } from '@/ui/lists/Separator';
import { colors } from '@/ui/theme/colors';

import { FilterBar } from './FilterBar';
import { SwitchButton } from './SwitchButton';

type Bound = 'age' | 'height' | 'price';

type Setter = (value: number) => Action;

const setters: Record<Bound, readonly [min: Setter, max: Setter]> = {
  age: [filterActions.setRideAgeMinFilters, filterActions.setRideAgeMaxFilters],
  height: [filterActions.setRideHeightMinFilters, filterActions.setRideHeightMaxFilters],
  price: [filterActions.setRidePriceMinFilters, filterActions.setRidePriceMaxFilters],
};

/** Filters that only rides have: age, height, price and accessibility. */
export function RideFilterExtras() {
  const dispatch = useAppDispatch();
  const filters = useAppSelector(filterSelector.getRidePreviewFilters);
  const year = useLocalizedYear();
  const currency = useLocalizedCurrency();
  const { wheelChair, healthRestrictions } = filters;
  return (
    <View style={styles.extras}>
      <Caption textId="FilterRideAgeAndHeight" />
      <Slider bound="age" unit={year} />
      <Slider bound="height" unit="cm" />
      <Caption textId="FilterRidePrice" />
      <Slider bound="price" unit={currency} />
      <Caption textId="FilterRidesExtra" />
      <View style={styles.switches}>
        <SwitchButton
          titleId="FilterWheelChair"
          value={wheelChair}
          onPress={() => dispatch(filterActions.setRideWheelChairFilter(!wheelChair))}
        />
        <SwitchButton
          titleId="FilterHealth"
          value={healthRestrictions}
          onPress={() => dispatch(filterActions.setRideHealthFilter(!healthRestrictions))}
        />
      </View>
    </View>
  );
}

function Slider({ bound, unit }: { bound: Bound; unit: string }) {
  const dispatch = useAppDispatch();
  const filters = useAppSelector(filterSelector.getRidePreviewFilters);
  const [filterMin, filterMax] = useMemo(
    () => setters[bound].map((set) => (value: number) => void dispatch(set(value))),
    [bound, dispatch],
  ) as [(value: number) => void, (value: number) => void];
  const track = useWindowDimensions().width - 66;
  return (
    <FilterBar
      // On a track of another length, the knobs start again at the places of their values.
      key={track}
      track={track}
      min={allRides[`${bound}Min`]}
      max={allRides[`${bound}Max`]}
      minFilter={filters[`${bound}Min`]}
      maxFilter={filters[`${bound}Max`]}
      label={unit.trim()}
      filterMin={filterMin}
      filterMax={filterMax}
    />
  );
}

export const Caption = ({ textId }: { textId: TextId }) => (
  <Separator noMargin textId={textId} fontColor={colors.identity.greyExtraLight} />
);

const styles = StyleSheet.create({
  extras: { gap: 18 },
  switches: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
});
