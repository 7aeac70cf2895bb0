import type { ReactNode } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

/** An iPhone shows sheets and pop-ups above the app's own window content: this lies above those too. */
export const AboveScreens = ({ children }: { children: ReactNode }) => (
  <FullWindowOverlay>{children}</FullWindowOverlay>
);
