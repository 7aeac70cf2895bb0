import type { ReactNode } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

/** Draws above everything, also above the sheets and pop-ups of an iPhone. */
export const AboveScreens = ({ children }: { children: ReactNode }) => (
  <FullWindowOverlay>{children}</FullWindowOverlay>
);
