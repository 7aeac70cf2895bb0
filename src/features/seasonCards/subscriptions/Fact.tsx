import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = {
  labelId: TextId;
  value?: string;
  /** Shares the width of a row with the other facts in it. */
  inRow?: boolean;
};

/** A label and a value, such as the card number of a subscription. */
export const Fact = ({ labelId, value, inRow }: Props) => (
  <View style={[styles.fact, inRow && styles.inRow]}>
    <TextPlain gold noPadding size="tiny" textId={labelId} />
    {value ? (
      <TextPlain noPadding size="medium" text={value} color={colors.identity.shopButtonGrey} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  fact: { gap: 4 },
  // In a column, phones would stretch the fact to the height of the column beside it.
  inRow: { flex: 1 },
});
