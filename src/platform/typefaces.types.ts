import type { TextStyle } from 'react-native';

type Face = Pick<TextStyle, 'fontFamily' | 'fontWeight' | 'fontStyle'>;

/** The names of the font families on each system. */
export type Typefaces = {
  DomaineDisplay: Record<'Black' | 'BlackItalic', string>;
  HeroicCondensed: Record<'Bold' | 'BoldOblique', string> &
    Record<'Medium' | 'Regular' | 'RegularOblique', Face>;
  Georgia: Record<'normal' | 'bold' | 'italic' | 'boldItalic', Face>;
  VeloraSpecial: Record<'Regular', string>;
};
