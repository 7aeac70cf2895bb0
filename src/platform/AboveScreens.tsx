import type { ReactNode } from 'react';

/** What is drawn after the screens lies above them. */
export const AboveScreens = ({ children }: { children: ReactNode }) => children;
