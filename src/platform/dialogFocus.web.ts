import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

import type { UseDialogFocus } from './dialogFocus.types';

const focus = (element: unknown) =>
  element instanceof HTMLElement && element.focus({ preventScroll: true });

export const useDialogFocus: UseDialogFocus = () => {
  const dialog = useRef<View>(null);
  useEffect(() => {
    const before = document.activeElement;
    focus(dialog.current);
    return () => {
      // Unless something else has taken it meanwhile.
      if (document.activeElement === document.body) focus(before);
    };
  }, []);
  return dialog;
};
