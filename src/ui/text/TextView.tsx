import { Animated, type StyleProp, Text, type TextProps, type TextStyle } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { fitText } from '@/platform/fittingText';
import { colors, type ColorName } from '@/ui/theme/colors';
import { FontPresets, Georgia, type FontPreset } from '@/ui/theme/fonts';
import { isMoving } from '@/ui/theme/isMoving';

import { adjustFontValues } from './fontSpace';

export type TextViewProps = Omit<TextProps, 'style' | 'children' | 'allowFontScaling'> & {
  /** The text itself; overrides `textId`. */
  text?: string;
  textId?: TextId;
  caps?: boolean;
  textAlign?: TextStyle['textAlign'];
  center?: boolean;
  left?: boolean;
  right?: boolean;
  color?: TextStyle['color'];
  /** The name of a colour of the palette. */
  colorId?: ColorName;
  font?: FontPreset | TextStyle;
  large?: boolean;
  bold?: boolean;
  /** Leaves out the extra space above and below that our fonts need. */
  noPadding?: boolean;
  style?: Animated.WithAnimatedValue<StyleProp<TextStyle>>;
};

/** All texts of the app use this component. They do not grow with the phone's text size. */
export function TextView({
  text,
  textId,
  caps,
  textAlign = 'left',
  center,
  left,
  right,
  color,
  colorId,
  font,
  large,
  bold,
  noPadding,
  style,
  ...others
}: TextViewProps) {
  const getText = useGetText();
  const words = text || getText(textId);
  const baseStyle: TextStyle = {
    backgroundColor: 'transparent',
    color: color ?? colors.identity[colorId ?? 'grey'],
    // The default font.
    ...Georgia.normal,
    ...(font ?? (large ? FontPresets.largeText : FontPresets.defaultText)),
    ...(bold && !font?.fontFamily && Georgia.bold),
    textAlign: (right && 'right') || (left && 'left') || (center && 'center') || textAlign,
  };
  const styles = [baseStyle, ...[style as TextStyle].flat(9)];
  const Drawn = isMoving(style) ? Animated.Text : Text;
  // On several lines, a phone would break a long word instead of making it smaller.
  const isShrinkingWord = others.adjustsFontSizeToFit && !/[\s\u00AD-]/.test(words);
  return (
    <Drawn
      ref={others.adjustsFontSizeToFit ? (drawn) => fitText(drawn) : undefined}
      allowFontScaling={false}
      {...others}
      numberOfLines={isShrinkingWord ? 1 : others.numberOfLines}
      style={[...styles, adjustFontValues(styles, noPadding)]}
    >
      {caps ? words.toUpperCase() : words}
    </Drawn>
  );
}
