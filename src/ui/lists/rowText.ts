import { condensed } from '@/ui/theme/fonts';

/** The font of rows. */
export const rowText = condensed(20, 24);
