import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = {
  options: readonly { text: string }[];
  accentColor: string;
  /** Receives the index of the chosen option. */
  onChange: (index: number) => void;
};

/** A list of options of which one can be chosen. */
export function RadioButton({ options, accentColor, onChange }: Props) {
  const [chosen, setChosen] = useState<number>();
  const choose = (index: number) => {
    setChosen(index);
    onChange(index);
  };
  return (
    <View role="radiogroup">
      {options.map(({ text }, index) => (
        <ButtonWrapper
          key={index}
          role="radio"
          aria-checked={index === chosen}
          aria-label={text}
          style={styles.row}
          onPress={() => choose(index)}
        >
          <View style={[styles.circle, { borderColor: accentColor }]}>
            {index === chosen && <View style={[styles.dot, { backgroundColor: accentColor }]} />}
          </View>
          <TextPlain
            noPadding
            size="medium"
            text={text}
            color={colors.identity.shopButtonGrey}
            style={styles.text}
          />
        </ButtonWrapper>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 46 },
  circle: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 13,
    backgroundColor: colors.identity.white,
  },
  dot: { width: 14, height: 14, borderRadius: 7 },
  text: { flex: 1 },
});
