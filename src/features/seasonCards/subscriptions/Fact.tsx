import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = { labelId: TextId; value?: string };

/** A label and a value, such as the card number of a subscription. */
export const Fact = ({ labelId, value }: Props) => (
  <View style={styles.fact}>
    <TextPlain gold noPadding size="tiny" textId={labelId} />
    {value ? (
      <TextPlain noPadding size="medium" text={value} color={colors.identity.shopButtonGrey} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({ fact: { flex: 1, gap: 4 } });
