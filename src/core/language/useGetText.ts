import { useAppSelector } from '@/core/store/hooks';

import { textSelector } from './textSlice';

/** The lookup for screens; it changes only when the texts do. */
export const useGetText = () => useAppSelector(textSelector.getText);
