/** The type of the whole store. The only file in core that imports from app, and only a type. */
export type { AppState } from '@/app/rootReducer';
