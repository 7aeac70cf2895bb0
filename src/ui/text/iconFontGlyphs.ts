import type { Language } from '@/core/config/languages';

/** The characters of the icon font for each placeholder of a title, by language. */
const ICON_FONT_GLYPHS: Partial<Record<string, string>> = {
  or_da: '\uE628',
  or_en: '\uE630',
  from_da: '\uE629',
  from_en: '\uE62A',
  with_da: '\uE62B',
  with_en: '\uE635',
  to_da: '\uE632',
  to_en: '\uE633',
  on_da: '\uE631',
  on_en: '\uE62F',
  and_da: '\uE943',
  and_en: '\uE942',
};

/** The word that is drawn for each character. */
const shapes: Partial<Record<string, string>> = {
  '\uE628': 'eller',
  '\uE630': 'or',
  '\uE629': 'fra',
  '\uE62A': 'from',
  '\uE62B': 'med',
  '\uE635': 'with',
  '\uE632': 'til',
  '\uE633': 'to',
  '\uE631': 'på',
  '\uE62F': 'on',
  '\uE943': '&',
  '\uE942': '&',
};

type TitlePart = { glyph?: string; words?: string };

/** Splits a title into its words, each with the space after it, and its ornaments. */
export function cutTitle(title: string, language: Language): TitlePart[] {
  const stretches = title.split(/(\{placeholder\.\w+\})/).reduce<TitlePart[]>((parts, piece) => {
    const word = /^\{placeholder\.(\w+)\}$/.exec(piece)?.[1];
    const glyph = word && ICON_FONT_GLYPHS[`${word}_${language}`.toLowerCase()];
    const last = parts.at(-1);
    if (glyph) parts.push({ glyph: shapes[glyph] });
    // An unknown placeholder stays part of the text around it.
    else if (last?.words !== undefined) last.words += piece;
    else parts.push({ words: piece });
    return parts;
  }, []);
  return stretches.flatMap(({ glyph, words }): TitlePart | TitlePart[] => {
    if (glyph) return { glyph };
    if (!words) return [];
    const pieces = words.split(' ');
    return pieces.map((piece, index) => ({
      words: index < pieces.length - 1 ? `${piece} ` : piece,
    }));
  });
}
