import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { toMediumDate } from '@/core/language/dateTexts';
import { useGetText } from '@/core/language/useGetText';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

const { black, white } = colors.identity;

const themes = {
  white: { pill: white, text: colors.context.faded },
  black: { pill: black, text: white },
};

type Props = {
  theme?: keyof typeof themes;
  /** When the benefit was used, in epoch milliseconds. */
  date?: number;
  style?: StyleProp<ViewStyle>;
};

export function ZulBenefitUsedTag({ theme = 'black', date, style }: Props) {
  const getText = useGetText();
  const text = date
    ? getText('ZulBenefitUsedWithDate').replace('{placeholder.date}', toMediumDate(date))
    : getText('ZulBenefitUsedWithoutDate');
  return (
    <View style={[styles.pill, { backgroundColor: themes[theme].pill }, style]}>
      <TextPlain bold center noPadding size="tiny" text={text} color={themes[theme].text} />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'center', paddingVertical: 6, paddingHorizontal: 14, borderRadius: 14 },
});
