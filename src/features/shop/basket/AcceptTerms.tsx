import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { TickBox } from '@/ui/controls/TickBox';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

type Props = {
  accepted: boolean;
  onChange: (accepted: boolean) => void;
  /** HTML with links to the terms. */
  textId?: TextId;
};

/** A checkbox with which the user accepts the terms. */
export function AcceptTerms({
  accepted,
  onChange,
  textId = 'PurchaseSummaryAcceptTermsHtml',
}: Props) {
  return (
    <View style={styles.row}>
      <TickBox ticked={accepted} textId={textId} style={styles.box} onChange={onChange} />
      <ParsedTextHtml
        fontSize={14}
        lineHeight={20}
        color={colors.identity.shopGrey}
        textId={textId}
        style={styles.text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  box: { borderColor: colors.identity.gold, backgroundColor: colors.identity.white },
  text: { flex: 1 },
});
