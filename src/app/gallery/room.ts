import type { ReactNode } from 'react';

/** What is special about it, the component in that state, and the ground that it is made for. */
type Example = readonly [note: string, example: ReactNode, ground?: 'dark'];

/** The examples of a room of the ui kit, by component. */
export type Room = Readonly<Record<string, readonly Example[]>>;
