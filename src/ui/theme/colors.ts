/** `hexToRgbA('#AD9260', 0.2)` gives `rgba(173, 146, 96, 0.2)`. The short form `#FFF` works too. */
const hexToRgbA = (color: string, opacity: number) => {
  const hex = color.length === 4 ? color.replace(/\w/g, '$&$&') : color;
  const channel = (start: number) => parseInt(hex.slice(start, start + 2), 16);
  return `rgba(${channel(1)}, ${channel(3)}, ${channel(5)}, ${opacity})`;
};

/** The park's colours by name. */
const identity = {
  goldBrown: '#89744F',
  goldExtraDark: '#241f16',
  white: '#FFF',
  ivoryLight: '#FEFDF0',
  ivory: '#F6F6F6',
  ivoryDark: '#E7E1CE',
  ivoryBlackGold: '#FFF4E1',
  gold: '#AD9260',
  goldLight: '#DCD6BC',
  goldExtraLight: '#D9D1B5',
  goldDark: '#A3895D',
  black: '#131313',
  greyDark: '#1D1D1D',
  grey: '#272727',
  greyLight: '#585858',
  greyVeryLight: '#979797',
  greyExtraLight: '#818285',
  greyUltraLight: '#D8D8D8',
  lightGrey: '#EFEFEF',
  brown: '#4F4431',
  copper: '#7B512A',
  dustyTurqouise: '#6D999F',
  dustyBlue: '#57636A',
  dustyRed: '#C86F65',
  dustyGreen: '#70927F',
  goldGradient: '#B9A372',
  goodGreen: '#C0C85D',
  badRedPale: '#ebd7cc',
  badRed: '#A4282B',
  badRedDark: '#6A1A1C',
  badOrange: '#D16300',
  facebook: '#1877F2',
  google: '#DC4B3E',
  buttonDisabledGold: '#D4BF9F',
  darkRed: '#b64828',
  darkTurqouise: '#45959C',
  vividViolet: '#89399F',
  sandyBrown: '#F5F3EB',
  lightBrown: '#736244',
  creme: '#BEBCA3',
  cremeLight: '#E9E6D3',
  ivoryOld: '#F4F2E0',
  ivoryOldDarker: '#EAE6C2',
  brownMedium: '#89815D',
  brownDark: '#3F3830',
  shopButtonBlue: '#183164',
  shopButtonBronze: '#A46909',
  shopButtonBrown: '#5C4F39',
  shopTest: '#241f16',
  shopGrey: '#5D5A55',
  shopButtonGrey: '#58585A',
  grey4: '#B5B7BC',
  rideDiamondGreen: '#46B782',
  rideDiamondGrey: '#363636',
  rideDiamondRed: '#B64828',
  rideWaitTimeIvory: '#E2D3BB',
};

const toRgba = hexToRgbA;

/** Colours by their purpose. */
const context = {
  menuText: identity.ivory,
  menuTextTransparent: toRgba(identity.ivory, 0.5),
  darkText: identity.ivory,
  link: identity.gold,
  fieldLabel: identity.gold,
  fieldLabelError: identity.badRed,
  buttonDark: identity.brownDark,
  buttonBrown: identity.brownMedium,
  bgExtraLight: identity.goldExtraLight,
  bgLight: identity.ivoryOld,
  bgDarker: identity.ivoryOldDarker,
  bgDark: identity.grey,
  plainText: identity.grey,
  brdSolidLight: identity.goldLight,
  shadow: toRgba(identity.black, 0.1),
  bgIvoryLightTransparent: toRgba(identity.ivory, 0.3),
  bgLightTransparent: toRgba(identity.gold, 0.1),
  bgDarkerTransparent: toRgba(identity.gold, 0.2),
  bgDarkestTransparent: toRgba(identity.gold, 0.5),
  brdLight: toRgba(identity.gold, 0.2),
  brdMedium: toRgba(identity.gold, 0.4),
  menuButtonDark: toRgba(identity.grey, 0.8),
  menuButtonLight: toRgba(identity.gold, 1),
  greyTransparent: toRgba(identity.grey, 0.5),
  blackTransparent: toRgba(identity.black, 0.5),
  tabShadow: toRgba('#D0D0D0', 0.5),
  brdGrey: '#DCDCDC',
  borderDarkTransparent: toRgba('#58585A', 0.5),
  /** Thin lines between the rows of a basket or a bill. */
  rule: toRgba(identity.greyVeryLight, 0.32),
  /** For things that have been used up. */
  faded: '#BCBCBC',
  veil: toRgba('#000', 0.8),
  bgIvoryDarkTransparent: toRgba(identity.ivoryDark, 0.4),
};

/** The palette. All screens take their colours from here. */
export const colors = { identity, context, toRgba };

export type ColorName = keyof typeof identity;
