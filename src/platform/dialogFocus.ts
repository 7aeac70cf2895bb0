import { useRef } from 'react';

import type { UseDialogFocus } from './dialogFocus.types';

/** A phone's screen reader does so itself for what is `aria-modal`. */
export const useDialogFocus: UseDialogFocus = () => useRef(null);
