import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { TickBox } from './TickBox';

type Props = {
  ticked: boolean;
  /** HTML; its links open the terms. */
  textId?: TextId;
  onChange: (ticked: boolean) => void;
};

/** A checkbox to accept terms, by default those for an account. */
export function TermsBox({
  ticked,
  textId = 'MitVeloraCreateAccountTermsAndConditions',
  onChange,
}: Props) {
  return (
    <View style={styles.row}>
      <TickBox ticked={ticked} textId={textId} onChange={onChange} />
      <ParsedTextHtml
        textId={textId}
        color={colors.identity.shopGrey}
        fontSize={13}
        style={styles.text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingVertical: 25,
  },
  text: { flexShrink: 1, maxWidth: DISPLAY_WIDTH * 0.8, marginLeft: 10 },
});
