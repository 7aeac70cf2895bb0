import { HeroicCondensed } from '@/ui/theme/fonts';

/** The font of rows. */
export const rowText = { fontFamily: HeroicCondensed.Bold, fontSize: 20, lineHeight: 24 };
