import type { FitText } from './fittingText.types';

/** Phones use `adjustsFontSizeToFit` instead. */
export const fitText: FitText = () => undefined;
