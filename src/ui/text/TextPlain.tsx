import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { FontPresets, Georgia } from '@/ui/theme/fonts';

import { TextView, type TextViewProps } from './TextView';

const sizes = {
  xsmall: FontPresets.xsmallText,
  tiny: FontPresets.tinyText,
  small: FontPresets.defaultText,
  intermediate: FontPresets.intermediateText,
  medium: FontPresets.mediumText,
  large: FontPresets.largeText,
  xl: FontPresets.xlText,
  xxl: FontPresets.xxlText,
  xxxl: FontPresets.xxxlText,
  size26: FontPresets.size26,
  size28: FontPresets.size28,
  size13: FontPresets.size13,
  size36: FontPresets.size36,
};

export type TextPlainFontSize = keyof typeof sizes;

export type TextPlainProps = Omit<TextViewProps, 'style'> & {
  size?: TextPlainFontSize;
  gold?: boolean;
  white?: boolean;
  ivory?: boolean;
  /** Style of the box around the text. */
  style?: StyleProp<ViewStyle>;
  /** Style of the text itself. */
  textStyle?: TextViewProps['style'];
};

/** Body text in the serif font. `gold`, `white` and `ivory` override `color`. */
export function TextPlain({
  size = 'small',
  gold,
  white,
  ivory,
  color = colors.context.plainText,
  bold,
  font = { ...Georgia.normal, ...sizes[size], ...(bold && FontPresets.defaultTextBold) },
  style,
  textStyle,
  ...others
}: TextPlainProps) {
  const named = (gold && 'gold') || (white && 'white') || (ivory && 'ivory');
  return (
    <View style={others.adjustsFontSizeToFit ? [styles.fitting, style] : style}>
      <TextView
        {...others}
        bold={bold}
        color={named ? colors.identity[named] : color}
        font={font}
        style={textStyle}
      />
    </View>
  );
}

// In a browser, the box could otherwise grow with a long line, and the text would never be reduced.
const styles = StyleSheet.create({ fitting: { maxWidth: '100%' } });
