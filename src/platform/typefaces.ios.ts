import type { Typefaces } from './typefaces.types';

/** Georgia is the system's own, and is told its weight and slant. */
export const typefaces: Typefaces = {
  DomaineDisplay: {
    Black: 'DomaineDisplay-Black',
    BlackItalic: 'DomaineDisplay-BlackItalic',
  },
  HeroicCondensed: {
    Bold: 'HeroicCondensed-Bold',
    BoldOblique: 'HeroicCondensed-BoldOblique',
    Medium: { fontFamily: 'HeroicCondensed-Medium' },
    Regular: { fontFamily: 'HeroicCondensed-Regular' },
    RegularOblique: { fontFamily: 'HeroicCondensed-RegularOblique' },
  },
  Georgia: {
    normal: { fontFamily: 'Georgia' },
    bold: { fontFamily: 'Georgia', fontWeight: 'bold' },
    italic: { fontFamily: 'Georgia', fontStyle: 'italic' },
    boldItalic: { fontFamily: 'Georgia', fontStyle: 'italic', fontWeight: 'bold' },
  },
  VeloraSpecial: { Regular: 'velora' },
};
