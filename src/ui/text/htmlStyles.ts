import type { TextStyle, ViewStyle } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { FontPresets, Georgia } from '@/ui/theme/fonts';

export type HtmlLook = {
  color?: string;
  linkColor?: string;
  fontSize?: number | string;
  /** Shows first and second level headings in the large display font. */
  largeMainHeaders?: boolean;
  smallMainHeaders?: boolean;
  textAlign?: TextStyle['textAlign'];
  center?: boolean;
  bold?: boolean;
  italic?: boolean;
  lineHeight?: number;
  textDecorationColor?: string;
};

const boldTags = new Set(['b', 'strong', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'th']);
const italicTags = new Set(['i', 'em', 'cite']);

export type Slant = { bold: boolean; italic: boolean };

export const slantOf = (tag: string, around: Slant): Slant => ({
  bold: around.bold || boldTags.has(tag),
  italic: around.italic || italicTags.has(tag),
});

export const faceOf = ({ bold, italic }: Slant) =>
  Georgia[bold ? (italic ? 'boldItalic' : 'bold') : italic ? 'italic' : 'normal'];

/** The styles of the park's HTML: for the whole text and for each tag. */
export function generateHtmlParserStyles({
  color = colors.identity.black,
  linkColor = colors.context.link,
  fontSize: size,
  largeMainHeaders,
  smallMainHeaders,
  textAlign,
  center,
  bold = false,
  italic = false,
  lineHeight: line,
  textDecorationColor = colors.context.link,
}: HtmlLook) {
  const fontSize = Number(size) || 14;
  const lineHeight = line || Math.trunc(fontSize) + 3;
  const baseFontStyle: TextStyle = {
    color,
    fontSize,
    lineHeight,
    textDecorationColor,
    textAlign: textAlign ?? (center ? 'center' : 'left'),
    ...faceOf({ bold, italic }),
  };
  const header: TextStyle =
    (largeMainHeaders && FontPresets.headerLrg) ||
    (smallMainHeaders && { fontSize: 18, lineHeight: 20 }) ||
    {};
  const headerBox = { marginTop: smallMainHeaders && !largeMainHeaders ? 20 : 0 };
  const paragraph = { marginBottom: lineHeight };
  const tags: Partial<Record<string, { text?: TextStyle; box?: ViewStyle }>> = {
    h1: { text: header, box: headerBox },
    h2: { text: header, box: headerBox },
    h4: { text: { ...header, lineHeight: 40 }, box: headerBox },
    p: { box: paragraph },
    ul: { box: paragraph },
    ol: { box: paragraph },
    table: { box: paragraph },
    a: {
      text: {
        color: linkColor,
        textDecorationColor: linkColor,
        textDecorationLine: 'underline',
      },
    },
    b: { text: { color } },
    u: { text: { color, textDecorationLine: 'underline' } },
  };
  return { baseFontStyle, tags };
}

export type HtmlStyles = ReturnType<typeof generateHtmlParserStyles>;
