import { StyleSheet, View } from 'react-native';

import { FilterChip } from './FilterChip';

type Props = {
  chips: readonly { id: string; label: string }[];
  /** Ids of the selected chips. */
  selected: readonly string[];
  onChange: (selected: string[]) => void;
};

/** Keywords to filter by; several can be selected. */
export const ChipRow = ({ chips, selected, onChange }: Props) => (
  <View style={styles.row}>
    {chips.map(({ id, label }) => {
      const chosen = selected.includes(id);
      const toggled = chosen ? selected.filter((one) => one !== id) : [...selected, id];
      return (
        <FilterChip key={id} label={label} selected={chosen} onPress={() => onChange(toggled)} />
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
});
