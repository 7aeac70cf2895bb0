import { HeroicCondensed } from '@/ui/theme/fonts';

/** The condensed face of rows. */
export const rowText = { fontFamily: HeroicCondensed.Bold, fontSize: 20, lineHeight: 24 };
