import { useEffect, useState, type ReactNode } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

import { screenOpenings } from './screenOpenings';

/**
 * Draws above everything, also above the sheets and pop-ups of an iPhone. A sheet that opens later
 * would cover this, so its content is then created again.
 */
export function AboveScreens({ children }: { children: ReactNode }) {
  const [openings, setOpenings] = useState(0);
  useEffect(() => screenOpenings.listen(() => setOpenings((count) => count + 1)), []);
  return <FullWindowOverlay key={openings}>{children}</FullWindowOverlay>;
}
