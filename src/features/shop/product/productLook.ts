import { StyleSheet } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { FontPresets, HeroicCondensed } from '@/ui/theme/fonts';

/** The texts on the pages of tickets and of season cards. */
export const productText = { fontSize: 15, lineHeight: 23, color: colors.identity.shopButtonGrey };

/** The title above a list of tickets or season cards. */
export const listTitleFont = { ...FontPresets.xxxlText, ...HeroicCondensed.Medium };

/** Space for the tab bar and the floating basket, also on phones without a home button. */
export const FOOTER_HEIGHT = 214;

export const productPage = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingBottom: FOOTER_HEIGHT },
});
