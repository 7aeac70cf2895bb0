/* eslint-disable @typescript-eslint/no-require-imports -- Metro packages a typeface where it is required. */
import { PlayfairDisplay_900Black } from '@expo-google-fonts/playfair-display/900Black';
import { PlayfairDisplay_900Black_Italic } from '@expo-google-fonts/playfair-display/900Black_Italic';
import { loadAsync } from 'expo-font';
import { Appearance } from 'react-native';

import { georgia } from '@/platform/georgia';
import { typefaces } from '@/platform/typefaces';

import type { PrepareLook } from './look.types';

const { DomaineDisplay, HeroicCondensed, VeloraSpecial } = typefaces;

const files = [
  [DomaineDisplay.Black, PlayfairDisplay_900Black],
  [DomaineDisplay.BlackItalic, PlayfairDisplay_900Black_Italic],
  [VeloraSpecial.Regular, PlayfairDisplay_900Black_Italic],
  [HeroicCondensed.Bold, require('../../../assets/fonts/BarlowCondensed_700Bold.ttf')],
  [
    HeroicCondensed.BoldOblique,
    require('../../../assets/fonts/BarlowCondensed_700Bold_Italic.ttf'),
  ],
  [
    HeroicCondensed.Medium.fontFamily,
    require('../../../assets/fonts/BarlowCondensed_500Medium.ttf'),
  ],
  [
    HeroicCondensed.Regular.fontFamily,
    require('../../../assets/fonts/BarlowCondensed_400Regular.ttf'),
  ],
  [
    HeroicCondensed.RegularOblique.fontFamily,
    require('../../../assets/fonts/BarlowCondensed_400Regular_Italic.ttf'),
  ],
];

export const prepareLook: PrepareLook = () => {
  // Without this, Android's own fields and dialogs turn dark on a phone in dark mode.
  Appearance.setColorScheme('light');
  return loadAsync(Object.fromEntries([...files, ...georgia]));
};
