import { StyleSheet, View } from 'react-native';

import { useLanguage } from '@/core/language/languageService';
import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { colors } from '@/ui/theme/colors';
import { DomaineDisplay, VeloraSpecial } from '@/ui/theme/fonts';

import { cutTitle } from './iconFontGlyphs';
import { TextView } from './TextView';

type TextIconFontProps = {
  title?: string;
  titleId?: TextId;
  caps?: boolean;
  color?: string;
  fontFamily?: string;
  fontSize?: number;
};

const glyphFont = { fontFamily: VeloraSpecial.Regular, fontSize: 28, lineHeight: 25 };

/** A title whose placeholders, such as "{placeholder.and}", are drawn as ornaments. */
export function TextIconFont({
  title,
  titleId,
  caps,
  color = colors.identity.black,
  fontFamily = DomaineDisplay.Black,
  fontSize = 30,
}: TextIconFontProps) {
  const getText = useGetText();
  const parts = cutTitle(title || getText(titleId), useLanguage());
  return (
    // Read as a whole, because an iPhone would not say that its words are a heading.
    <View accessible role="heading" style={[styles.row, { paddingVertical: fontSize / 4 }]}>
      {parts.map(({ glyph, words }, index) => (
        <TextView
          key={index}
          center
          noPadding={!glyph}
          caps={caps && !glyph}
          text={glyph ? `\u00a0${glyph}\u00a0` : words}
          color={color}
          font={glyph ? glyphFont : { fontFamily, fontSize }}
          style={glyph ? styles.glyph : undefined}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 5,
  },
  // Phones cut off slanted letters that reach out of a text at its sides. So each ornament stands
  // between spaces, and the margins take back their width.
  glyph: { marginHorizontal: -0.257 * glyphFont.fontSize },
});
