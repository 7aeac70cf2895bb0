import type { UseDialogName } from './dialogName.types';

export const useDialogName: UseDialogName = () => {};
