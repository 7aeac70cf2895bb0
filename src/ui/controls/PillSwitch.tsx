import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { SwitchSelector, type SwitchOption, type SwitchSelectorHandle } from './SwitchSelector';

type Props<Value> = {
  options: readonly SwitchOption<Value>[];
  value: Value;
  onChange: (value: Value) => void;
};

/** Golden switch between the parts of a screen. */
export function PillSwitch<Value>(props: Props<Value>) {
  // Remount when the number of options changes.
  return <Pill key={props.options.length} {...props} />;
}

function Pill<Value>({ options, value, onChange }: Props<Value>) {
  const selector = useRef<SwitchSelectorHandle>(null);
  const index = options.findIndex((option) => option.value === value);
  const [initialIndex] = useState(Math.max(index, 0));
  const shownIndex = useRef(initialIndex);
  const isCrowded = options.length > 3;
  useEffect(() => {
    if (index < 0 || index === shownIndex.current) return;
    shownIndex.current = index;
    selector.current?.toggleItem(index);
  }, [index]);
  return (
    <SwitchSelector
      ref={selector}
      options={options}
      initialIndex={initialIndex}
      height={HEIGHT}
      borderRadius={HEIGHT / 2}
      buttonColor={colors.identity.gold}
      backgroundColor={colors.identity.ivory}
      textColor={colors.identity.shopButtonGrey}
      textStyle={[styles.label, isCrowded && styles.narrow]}
      style={[styles.row, isCrowded && styles.wide]}
      onPress={(chosen, at) => {
        shownIndex.current = at;
        onChange(chosen);
      }}
    />
  );
}

const HEIGHT = 40;

const styles = StyleSheet.create({
  row: { marginHorizontal: 30, borderRadius: HEIGHT / 2 },
  label: condensed(18, 22),
  /** Small enough for all labels, so that they have the same size. */
  narrow: { fontSize: 15 },
  wide: { marginHorizontal: 16 },
});
