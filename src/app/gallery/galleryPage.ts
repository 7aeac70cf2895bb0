import type { ReactNode } from 'react';

/** What is special about the example, the component, and the background that it is made for. */
type Example = readonly [note: string, example: ReactNode, ground?: 'dark'];

/** One page of the gallery: its examples by component. */
export type GalleryPage = Readonly<Record<string, readonly Example[]>>;
