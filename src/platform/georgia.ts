import { Gelasio_400Regular } from '@expo-google-fonts/gelasio/400Regular';
import { Gelasio_400Regular_Italic } from '@expo-google-fonts/gelasio/400Regular_Italic';
import { Gelasio_700Bold } from '@expo-google-fonts/gelasio/700Bold';
import { Gelasio_700Bold_Italic } from '@expo-google-fonts/gelasio/700Bold_Italic';
import type { FontSource } from 'expo-font';

import { typefaces } from './typefaces';

const { Georgia } = typefaces;

/** A free font with the same dimensions, for systems without Georgia. */
export const georgia: [family: string | undefined, file: FontSource][] = [
  [Georgia.normal.fontFamily, Gelasio_400Regular],
  [Georgia.bold.fontFamily, Gelasio_700Bold],
  [Georgia.italic.fontFamily, Gelasio_400Regular_Italic],
  [Georgia.boldItalic.fontFamily, Gelasio_700Bold_Italic],
];
