import { colors, type ColorName } from '@/ui/theme/colors';
import { FontPresets, HeroicCondensed, type FontPreset } from '@/ui/theme/fonts';

const { identity } = colors;

/** The style of a button's body and the name of its title's colour. */
export const buttonThemes = {
  dark: { body: identity.shopButtonGrey, title: 'ivory' },
  black: { body: identity.black, title: 'white' },
  light: { body: identity.gold, title: 'ivory' },
  facebook: { body: identity.facebook, title: 'ivory' },
  google: { body: identity.google, title: 'ivory' },
  alert: { body: identity.badRed, title: 'ivory' },
  shopSelect: { body: identity.ivory, title: 'shopButtonGrey' },
  green: { body: identity.rideDiamondGreen, title: 'white' },
  transparent: { body: 'transparent', title: 'shopButtonGrey' },
} satisfies Record<string, { body: string; title: ColorName }>;

export type ButtonTheme = keyof typeof buttonThemes;

const sizes = {
  tiny: FontPresets.tinyText,
  small: FontPresets.defaultText,
  intermediate: FontPresets.intermediateText,
  medium: FontPresets.mediumText,
  large: FontPresets.largeText,
  xl: FontPresets.xlText,
  xxl: FontPresets.xxlText,
  button: FontPresets.buttonText,
  buttonLarger: FontPresets.buttonTextLarger,
  button2428: FontPresets.button2428,
  upsell: { ...HeroicCondensed.Medium, fontSize: 24, lineHeight: 28.8 },
} satisfies Record<string, FontPreset>;

export type ButtonSize = keyof typeof sizes;

/** The font of each size; a size without a family uses the font of the button. */
export const buttonFonts: Record<ButtonSize, FontPreset> = sizes;
