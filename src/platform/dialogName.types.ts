import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * Names a dialog after its title and `message`, because a browser's screen reader says this name when
 * the dialog opens. Phones begin with the title itself.
 */
export type UseDialogName = (dialog: RefObject<View | null>, message?: string) => void;
