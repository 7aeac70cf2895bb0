import type { Typefaces } from './typefaces.types';

/** On Android and in browsers, each weight and style is a separate font family. */
export const typefaces: Typefaces = {
  DomaineDisplay: {
    Black: 'DomaineDisplay-Black',
    BlackItalic: 'DomaineDisplay_BlackItalic',
  },
  HeroicCondensed: {
    Bold: 'HeroicCondensed_Bold',
    BoldOblique: 'HeroicCondensed_BoldOblique',
    Medium: { fontFamily: 'HeroicCondensed-Medium' },
    Regular: { fontFamily: 'HeroicCondensed-Regular' },
    RegularOblique: { fontFamily: 'HeroicCondensed_RegularOblique' },
  },
  Georgia: {
    normal: { fontFamily: 'Georgia' },
    bold: { fontFamily: 'Georgia_bold' },
    italic: { fontFamily: 'Georgia_Italic' },
    boldItalic: { fontFamily: 'Georgia_BoldItalic' },
  },
  VeloraSpecial: { Regular: 'velora' },
};
