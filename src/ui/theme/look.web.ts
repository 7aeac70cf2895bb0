/* eslint-disable @typescript-eslint/no-require-imports -- Metro packages a typeface where it is required. */
import { typefaces } from '@/platform/typefaces';

import { colors } from './colors';
import type { PrepareLook } from './look.types';

const { DomaineDisplay, HeroicCondensed, Georgia, VeloraSpecial } = typefaces;

const displayItalic = require('../../../assets/fonts/PlayfairDisplay_900Black_Italic.woff2');

/** Family, file, and the name of the same font if the computer has it installed. */
const faces: [family: string | undefined, file: string, installed?: string][] = [
  [DomaineDisplay.Black, require('../../../assets/fonts/PlayfairDisplay_900Black.woff2')],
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
  [Georgia.normal.fontFamily, require('../../../assets/fonts/Gelasio_400Regular.woff2'), 'Georgia'],
  [Georgia.bold.fontFamily, require('../../../assets/fonts/Gelasio_700Bold.woff2'), 'Georgia Bold'],
  [
    Georgia.italic.fontFamily,
    require('../../../assets/fonts/Gelasio_400Regular_Italic.woff2'),
    'Georgia Italic',
  ],
  [
    Georgia.boldItalic.fontFamily,
    require('../../../assets/fonts/Gelasio_700Bold_Italic.woff2'),
    'Georgia Bold Italic',
  ],
];

// The browser loads a font when a text first uses it, and shows another font until then. Each font
// is registered for all weights, so that the browser does not make a bold font bolder.
const faceRules = faces.map(
  ([family, file, installed]) => `@font-face {
    font-family: "${family}";
    src: ${installed ? `local("${installed}"), ` : ''}url("${file}") format("woff2");
    font-weight: 100 900;
    font-display: swap;
  }`,
);

/** The keyboard focus gets a dark and a light ring, which is visible on any background. */
const focusRule = `:focus-visible:not(input, textarea, h1) {
    outline: 2px solid ${colors.identity.goldExtraDark};
    outline-offset: 2px;
    box-shadow: 0 0 0 2px ${colors.identity.white};
  }
  input:focus, textarea:focus, h1:focus { outline: none; }`;

/** A long text in a field ends in "…" while the field is not focused. */
const fieldRule = 'input { text-overflow: ellipsis; }';

export const prepareLook: PrepareLook = async () => {
  const style = document.createElement('style');
  style.textContent = [...faceRules, focusRule, fieldRule].join('\n');
  document.head.append(style);
};
