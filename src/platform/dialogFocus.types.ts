import type { RefObject } from 'react';
import type { View } from 'react-native';

/** For the outermost view of a dialog: whoever uses a keyboard goes on inside, and later back outside. */
export type UseDialogFocus = () => RefObject<View | null>;
