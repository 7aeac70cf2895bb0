import type { FitText } from './fittingText.types';

/** Phones do it by themselves: `adjustsFontSizeToFit`. */
export const fitText: FitText = () => undefined;
