import { colors } from '@/ui/theme/colors';

const { greyDark, ivory, greyLight, white, grey, greyExtraLight, black } = colors.identity;

/** The colours of form fields. */
export const themes = {
  dark: { background: greyDark, text: ivory, placeholder: greyLight },
  light: { background: white, text: grey, placeholder: greyExtraLight },
  white: { background: white, text: black, placeholder: black },
};

export type InputTheme = keyof typeof themes;
