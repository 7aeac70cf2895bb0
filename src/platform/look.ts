import { BarlowCondensed_400Regular } from '@expo-google-fonts/barlow-condensed/400Regular';
import { BarlowCondensed_400Regular_Italic } from '@expo-google-fonts/barlow-condensed/400Regular_Italic';
import { BarlowCondensed_500Medium } from '@expo-google-fonts/barlow-condensed/500Medium';
import { BarlowCondensed_700Bold } from '@expo-google-fonts/barlow-condensed/700Bold';
import { BarlowCondensed_700Bold_Italic } from '@expo-google-fonts/barlow-condensed/700Bold_Italic';
import { PlayfairDisplay_900Black } from '@expo-google-fonts/playfair-display/900Black';
import { PlayfairDisplay_900Black_Italic } from '@expo-google-fonts/playfair-display/900Black_Italic';
import { loadAsync } from 'expo-font';

import { georgia } from './georgia';
import type { PrepareLook } from './look.types';
import { typefaces } from './typefaces';

const { DomaineDisplay, HeroicCondensed, VeloraSpecial } = typefaces;

const files = [
  [DomaineDisplay.Black, PlayfairDisplay_900Black],
  [DomaineDisplay.BlackItalic, PlayfairDisplay_900Black_Italic],
  [VeloraSpecial.Regular, PlayfairDisplay_900Black_Italic],
  [HeroicCondensed.Bold, BarlowCondensed_700Bold],
  [HeroicCondensed.BoldOblique, BarlowCondensed_700Bold_Italic],
  [HeroicCondensed.Medium.fontFamily, BarlowCondensed_500Medium],
  [HeroicCondensed.Regular.fontFamily, BarlowCondensed_400Regular],
  [HeroicCondensed.RegularOblique.fontFamily, BarlowCondensed_400Regular_Italic],
];

export const prepareLook: PrepareLook = () => loadAsync(Object.fromEntries([...files, ...georgia]));
