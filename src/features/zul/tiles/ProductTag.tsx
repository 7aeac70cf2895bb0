import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain, type TextPlainProps } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = Pick<TextPlainProps, 'text' | 'textId'> & {
  backgroundColor?: string;
  fontColor?: string;
  /** Icon before the text, in the same colour. */
  includeImage?: ImageConfig;
  style?: StyleProp<ViewStyle>;
};

/** Small label with a short text about a benefit. */
export const ProductTag = ({
  backgroundColor = colors.identity.ivory,
  fontColor = colors.context.plainText,
  includeImage,
  style,
  ...text
}: Props) => (
  <View style={[styles.pill, { backgroundColor }, style]}>
    <Img imageConfig={includeImage} tintColor={fontColor} width={14} />
    <TextPlain
      {...text}
      bold
      center
      noPadding
      numberOfLines={2}
      size="tiny"
      color={fontColor}
      style={styles.text}
    />
  </View>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderRadius: 14,
  },
  text: { flexShrink: 1 },
});
