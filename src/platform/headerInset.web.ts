/** A browser's header puts its buttons at the very edge. */
export const headerInset: number = 14;
