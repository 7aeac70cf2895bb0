import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** Whether the app is in the foreground. */
export function useIsAppActive() {
  const [isActive, setIsActive] = useState(AppState.currentState !== 'background');
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) =>
      setIsActive(state === 'active'),
    );
    return () => listener.remove();
  }, []);
  return isActive;
}
