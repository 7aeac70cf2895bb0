import type { Typefaces } from './typefaces.types';

/** Georgia is part of iOS, so weight and style are set separately. */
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
