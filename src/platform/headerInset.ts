/** What keeps a header's buttons off the edge of the screen; a phone's own header does so itself. */
export const headerInset: number = 0;
