import type { StyleProp, TextStyle } from 'react-native';

import { textSpace } from '@/platform/textSpace';

const sizes = [
  'fontSize',
  'lineHeight',
  'paddingTop',
  'paddingBottom',
  'marginTop',
  'marginBottom',
] as const;

type Found = { fontFamily?: string } & Partial<Record<(typeof sizes)[number], number>>;

/** The space above and below the letters that our fonts need at this size. */
export function getExtraVerticalPadding(
  _fontFamily: string | undefined,
  lineHeight: number,
  fontSize: number,
) {
  const missing = fontSize * Math.max(1.25 - lineHeight / fontSize, 0);
  return { top: missing * 0.7 + fontSize * 0.3, bottom: missing * 0.3 + fontSize * 0.2 };
}

/**
 * The styles that a text adds last. The last value given for each property counts, and 0 counts as
 * not given. With `noPadding` the letters get the same space, because phones and browsers cut off
 * what reaches out of a text. Negative margins then keep the text as low as its lines.
 */
export function adjustFontValues(
  styles: readonly StyleProp<TextStyle>[],
  noPadding = false,
): TextStyle {
  const found: Found = {};
  for (const style of styles) {
    if (!style || typeof style !== 'object' || Array.isArray(style)) continue;
    const given = style as TextStyle;
    if (given.fontFamily) found.fontFamily = given.fontFamily;
    for (const name of sizes) {
      const value = given[name];
      if (value && typeof value === 'number') found[name] = value;
    }
  }
  const { fontFamily, fontSize = 12, lineHeight = fontSize * 1.2, ...around } = found;
  const { paddingTop = 0, paddingBottom = 0, marginTop = 0, marginBottom = 0 } = around;
  const extra = getExtraVerticalPadding(fontFamily, lineHeight, fontSize);
  const measures = { fontFamily, fontSize, lineHeight, paddingTop, paddingBottom };
  const space = textSpace(extra, { ...measures, isTakenBack: noPadding });
  return {
    ...(fontFamily && { fontFamily }),
    fontSize,
    lineHeight,
    ...(marginTop && { marginTop }),
    ...(marginBottom && { marginBottom }),
    borderColor: 'transparent',
    ...space,
    ...(noPadding && {
      marginTop: paddingTop + marginTop - space.paddingTop,
      marginBottom: paddingBottom + marginBottom - space.paddingBottom - space.borderBottomWidth,
    }),
  };
}

/**
 * The same for the park's HTML, whose texts follow each other closely: only as much space as letters
 * need at most, so that a text does not cover the links of the one before.
 */
export function getHtmlSpace(style: TextStyle): TextStyle {
  const { fontFamily, fontSize = 14, lineHeight = fontSize + 3 } = style;
  const most = fontSize * 0.2;
  const measures = { fontFamily, fontSize, lineHeight, paddingTop: 0, paddingBottom: 0 };
  const space = textSpace({ top: most, bottom: most }, { ...measures, isTakenBack: true });
  return {
    borderColor: 'transparent',
    ...space,
    marginTop: -space.paddingTop,
    marginBottom: -space.paddingBottom - space.borderBottomWidth,
  };
}
