import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { FontPresets, Georgia } from '@/ui/theme/fonts';

/** Thanks the user for a purchase and shows where the receipt was sent. */
export function Receipt() {
  const getText = useGetText();
  const email = useAppSelector(mitVeloraSelector.primaryEmail);
  const sent = getText('RideBuyReceiptEmail').replace('{placeholder.email}', () => `\n${email}`);
  return (
    <View style={styles.foot}>
      <TextPlain center textId="RideBuyReceipt" font={italic} color={textColor} />
      {email && <TextPlain center text={sent} font={italic} color={textColor} />}
    </View>
  );
}

const textColor = colors.identity.shopButtonGrey;
const italic = { ...Georgia.italic, ...FontPresets.defaultText };

const styles = StyleSheet.create({ foot: { marginTop: 'auto', gap: 4 } });
