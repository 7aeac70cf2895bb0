/** Side margin of the header's buttons. On phones the header already has one. */
export const headerInset: number = 0;
