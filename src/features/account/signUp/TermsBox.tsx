import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { TickBox } from '@/ui/controls/TickBox';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

type Props = {
  ticked: boolean;
  /** HTML; its links lead to the terms. */
  textId?: TextId;
  onChange: (ticked: boolean) => void;
};

/** Accepts terms: those of an account, unless others are named. */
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
