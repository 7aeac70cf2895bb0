import type { StyleProp, TextStyle } from 'react-native';

import { textSpace } from '@/platform/textSpace';

const fields = [
  'fontFamily',
  'fontSize',
  'lineHeight',
  'paddingTop',
  'paddingBottom',
  'marginTop',
  'marginBottom',
] as const;

type Field = (typeof fields)[number];

/** The space above and below the letters that our fonts need at this size. */
export function getExtraVerticalPadding(
  _fontFamily: string | undefined,
  lineHeight: number,
  fontSize: number,
) {
  const missing = fontSize * Math.max(1.25 - lineHeight / fontSize, 0);
  return { top: missing * 0.7 + fontSize * 0.3, bottom: missing * 0.3 + fontSize * 0.2 };
}

function defaultFontHandling(
  fontFamily: string | undefined,
  fontSize = 12,
  lineHeight = fontSize * 1.2,
  paddingTop = 0,
  paddingBottom = 0,
  marginTop?: number,
  marginBottom?: number,
): TextStyle {
  const extra = getExtraVerticalPadding(fontFamily, lineHeight, fontSize);
  return {
    ...(fontFamily && { fontFamily }),
    fontSize,
    lineHeight,
    ...(marginTop && { marginTop }),
    ...(marginBottom && { marginBottom }),
    borderColor: 'transparent',
    ...textSpace(extra, { fontSize, lineHeight, paddingTop, paddingBottom }),
  };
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
  const found: Partial<Record<Field, string | number>> = {};
  for (const style of styles) {
    if (!style || typeof style !== 'object' || Array.isArray(style)) continue;
    const given = style as TextStyle;
    for (const field of fields) {
      const value = given[field];
      if (value && (typeof value === 'number' || field === 'fontFamily')) {
        found[field] = value as string | number;
      }
    }
  }
  const size = (field: Field) => found[field] as number | undefined;
  const adjusted = defaultFontHandling(
    found.fontFamily as string | undefined,
    size('fontSize'),
    size('lineHeight'),
    size('paddingTop'),
    size('paddingBottom'),
    size('marginTop'),
    size('marginBottom'),
  );
  if (!noPadding) return adjusted;
  // Whole points, because the letters would move by a fraction of one.
  const paddingTop = Math.ceil(adjusted.paddingTop as number);
  const paddingBottom = Math.ceil(adjusted.paddingBottom as number);
  const borderBottomWidth = Math.ceil(adjusted.borderBottomWidth as number);
  const wanted = (padding: Field, margin: Field) => (size(padding) ?? 0) + (size(margin) ?? 0);
  return {
    ...adjusted,
    paddingTop,
    paddingBottom,
    borderBottomWidth,
    marginTop: wanted('paddingTop', 'marginTop') - paddingTop,
    marginBottom: wanted('paddingBottom', 'marginBottom') - paddingBottom - borderBottomWidth,
  };
}
