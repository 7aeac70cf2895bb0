/** The type of the whole store. Lower layers take it from here, because its table is in `app`. */
export type { AppState } from '@/app/rootReducer';
