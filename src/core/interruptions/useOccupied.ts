import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { occupy } from './interruptions';

/** While this screen is in front, nothing opens over it by itself. */
export function useOccupied(what: 'code' | 'missingCode' | 'form' | 'payment', isActive = true) {
  const isFocused = useIsFocused();
  const isOccupied = isFocused && isActive;
  useEffect(() => (isOccupied ? occupy(what) : undefined), [isOccupied, what]);
}
