/** The type of the whole store. Only this file in `core` may import from `app`, and only a type. */
export type { AppState } from '@/app/rootReducer';
