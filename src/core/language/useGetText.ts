import { textSelector } from './textSlice';

import { useAppSelector } from '@/core/store/hooks';

/** The lookup for screens; it changes only when the texts do. */
export const useGetText = () => useAppSelector(textSelector.getText);
