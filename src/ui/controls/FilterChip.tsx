import { StyleSheet } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

type Props = { label: string; selected: boolean; onPress: () => void };

/** A keyword to filter by; golden while selected. */
export const FilterChip = ({ label, selected, onPress }: Props) => (
  <ButtonWrapper
    role="checkbox"
    aria-checked={selected}
    onPress={onPress}
    style={[styles.chip, selected && styles.selected]}
  >
    <TextView
      caps
      noPadding
      text={label}
      colorId={selected ? 'white' : 'shopButtonGrey'}
      font={font}
    />
  </ButtonWrapper>
);

const font = condensed(19, 22);

const styles = StyleSheet.create({
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.identity.gold,
  },
  selected: { backgroundColor: colors.identity.gold },
});
