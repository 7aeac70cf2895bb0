import { useAppSelector } from '@/core/store/hooks';

import { textSelector } from './textSlice';

/** `getText` for components. It changes only when the texts change. */
export const useGetText = () => useAppSelector(textSelector.getText);
