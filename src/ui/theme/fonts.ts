import type { TextStyle } from 'react-native';

import { typefaces } from '@/platform/typefaces';

/**
 * The display serif, the condensed sans and the body serif. `VeloraSpecial` draws the ornaments of
 * titles.
 */
export const { DomaineDisplay, HeroicCondensed, Georgia, VeloraSpecial } = typefaces;

export type FontPreset = Pick<
  TextStyle,
  'fontFamily' | 'fontWeight' | 'fontSize' | 'lineHeight' | 'paddingTop' | 'marginTop'
>;

const sized = (fontSize: number, lineHeight?: number, fontFamily?: string): FontPreset => ({
  fontSize,
  ...(lineHeight && { lineHeight }),
  ...(fontFamily && { fontFamily }),
});
const display = (size: number, line: number) => sized(size, line, DomaineDisplay.Black);
/** Bold condensed letters: the app's usual font for labels, prices and buttons. */
export const condensed = (size: number, line: number) => sized(size, line, HeroicCondensed.Bold);

/**
 * The text sizes with a name. Many components also have sizes of their own, mostly made with
 * `condensed`. A preset without a family uses the font of its component.
 */
export const FontPresets = {
  headerXXsml: { ...display(16, 16), paddingTop: 0, marginTop: 0 },
  headerXsml: display(18, 18),
  headerSml: display(20, 22),
  headerStd: display(24, 28),
  headerLrg: display(30, 34),
  headerXl: display(40, 40),
  headerXxl: display(70, 72),
  alertText: sized(17, 20),
  fontPrice: condensed(25, 25),
  xsmallText: sized(11, 12.65),
  tinyText: sized(12, 14),
  defaultText: sized(14, 17),
  defaultTextBold: Georgia.bold as FontPreset,
  intermediateText: sized(15, 18),
  mediumText: sized(16, 18),
  largeText: sized(17, 20),
  xlText: sized(20, 24),
  xxlText: sized(22, 28),
  xxxlText: sized(24, 32),
  size26: sized(26, 32),
  size28: sized(28, 34),
  size13: sized(13, 19),
  size36: sized(36, 43.2),
  buttonText: condensed(22, 10),
  buttonTextLarger: condensed(24, 23),
  button2428: condensed(24, 28.8),
} satisfies Record<string, FontPreset>;
