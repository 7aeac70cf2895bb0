import type { ReactNode } from 'react';

/** Needs no special container: views that are drawn after the screens are above them. */
export const AboveScreens = ({ children }: { children: ReactNode }) => children;
