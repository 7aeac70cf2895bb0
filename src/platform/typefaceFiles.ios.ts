/* eslint-disable @typescript-eslint/no-require-imports -- Metro packages a typeface where it is required. */
import { PlayfairDisplay_900Black } from '@expo-google-fonts/playfair-display/900Black';
import { PlayfairDisplay_900Black_Italic } from '@expo-google-fonts/playfair-display/900Black_Italic';
import type { FontSource } from 'expo-font';

import { typefaces } from './typefaces';

const { DomaineDisplay, HeroicCondensed, VeloraSpecial } = typefaces;

/** The typefaces that iOS lacks. */
export const typefaceFiles: Record<string, FontSource> = Object.fromEntries([
  [DomaineDisplay.Black, PlayfairDisplay_900Black],
  [DomaineDisplay.BlackItalic, PlayfairDisplay_900Black_Italic],
  [VeloraSpecial.Regular, PlayfairDisplay_900Black_Italic],
  [HeroicCondensed.Bold, require('../../assets/fonts/BarlowCondensed_700Bold.ttf')],
  [HeroicCondensed.BoldOblique, require('../../assets/fonts/BarlowCondensed_700Bold_Italic.ttf')],
  [HeroicCondensed.Medium.fontFamily, require('../../assets/fonts/BarlowCondensed_500Medium.ttf')],
  [
    HeroicCondensed.Regular.fontFamily,
    require('../../assets/fonts/BarlowCondensed_400Regular.ttf'),
  ],
  [
    HeroicCondensed.RegularOblique.fontFamily,
    require('../../assets/fonts/BarlowCondensed_400Regular_Italic.ttf'),
  ],
]);
