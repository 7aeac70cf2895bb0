/* eslint-disable @typescript-eslint/no-require-imports -- Metro packages a typeface where it is required. */
import { typefaces } from '@/platform/typefaces';

import { colors } from './colors';
import type { PrepareLook } from './look.types';

const { DomaineDisplay, HeroicCondensed, Georgia, VeloraSpecial } = typefaces;

const displayItalic = require('@fontsource/playfair-display/files/playfair-display-latin-900-italic.woff2');

/** Family, file, and the name under which a machine may have the very face already. */
const faces: [family: string | undefined, file: string, installed?: string][] = [
  [
    DomaineDisplay.Black,
    require('@fontsource/playfair-display/files/playfair-display-latin-900-normal.woff2'),
  ],
  [DomaineDisplay.BlackItalic, displayItalic],
  [VeloraSpecial.Regular, displayItalic],
  [HeroicCondensed.Bold, require('../../../assets/fonts/BarlowCondensed_700Bold.woff2')],
  [
    HeroicCondensed.BoldOblique,
    require('../../../assets/fonts/BarlowCondensed_700Bold_Italic.woff2'),
  ],
  [
    HeroicCondensed.Medium.fontFamily,
    require('../../../assets/fonts/BarlowCondensed_500Medium.woff2'),
  ],
  [
    HeroicCondensed.Regular.fontFamily,
    require('../../../assets/fonts/BarlowCondensed_400Regular.woff2'),
  ],
  [
    HeroicCondensed.RegularOblique.fontFamily,
    require('../../../assets/fonts/BarlowCondensed_400Regular_Italic.woff2'),
  ],
  [
    Georgia.normal.fontFamily,
    require('@fontsource/gelasio/files/gelasio-latin-400-normal.woff2'),
    'Georgia',
  ],
  [
    Georgia.bold.fontFamily,
    require('@fontsource/gelasio/files/gelasio-latin-700-normal.woff2'),
    'Georgia Bold',
  ],
  [
    Georgia.italic.fontFamily,
    require('@fontsource/gelasio/files/gelasio-latin-400-italic.woff2'),
    'Georgia Italic',
  ],
  [
    Georgia.boldItalic.fontFamily,
    require('@fontsource/gelasio/files/gelasio-latin-700-italic.woff2'),
    'Georgia Bold Italic',
  ],
];

// A face is fetched when the first text asks for it, and that text shows in another until then. It
// answers for every weight, so that the browser does not embolden what is bold already.
const faceRules = faces.map(
  ([family, file, installed]) => `@font-face {
    font-family: "${family}";
    src: ${installed ? `local("${installed}"), ` : ''}url("${file}") format("woff2");
    font-weight: 100 900;
    font-display: swap;
  }`,
);

/** A ring of dark and light, to be seen on every ground, around what the keyboard has reached. */
const focusRule = `:focus-visible:not(input, textarea) {
    outline: 2px solid ${colors.identity.goldExtraDark};
    outline-offset: 2px;
    box-shadow: 0 0 0 2px ${colors.identity.white};
  }
  input:focus, textarea:focus { outline: none; }`;

/** A long text in a field ends in dots while nobody types in it. */
const fieldRule = 'input { text-overflow: ellipsis; }';

export const prepareLook: PrepareLook = async () => {
  const style = document.createElement('style');
  style.textContent = [...faceRules, focusRule, fieldRule].join('\n');
  document.head.append(style);
};
