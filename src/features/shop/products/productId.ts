/** Baskets and prices name products in their own way; the catalogue's ids stand in braces. */
export const normaliseProductId = (id: string | undefined) =>
  `{${(id ?? '').replace(/[{}]/g, '').toUpperCase()}}`;
