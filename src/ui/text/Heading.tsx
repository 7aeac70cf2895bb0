import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { FontPresets } from '@/ui/theme/fonts';

import { TextPlain, type TextPlainProps } from './TextPlain';

const sizes = {
  xxsmall: FontPresets.headerXXsml,
  xsmall: FontPresets.headerXsml,
  small: FontPresets.headerSml,
  medium: FontPresets.headerStd,
  large: FontPresets.headerLrg,
  xl: FontPresets.headerXl,
  xxl: FontPresets.headerXxl,
};

export type HeadingProps = Omit<TextPlainProps, 'size' | 'text' | 'textId'> & {
  size?: keyof typeof sizes;
  title?: string;
  titleId?: TextId;
};

/** A title in the display font, in capitals unless `caps` is false. */
export function Heading({ size = 'small', title, titleId, ...others }: HeadingProps) {
  return (
    <TextPlain
      caps
      role="heading"
      font={sizes[size]}
      style={styles.box}
      text={title}
      textId={titleId}
      {...others}
    />
  );
}

const styles = StyleSheet.create({
  box: { marginBottom: 6, paddingHorizontal: 1 },
});
