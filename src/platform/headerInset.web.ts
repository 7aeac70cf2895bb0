/** In a browser the header has no side margin. */
export const headerInset: number = 14;
