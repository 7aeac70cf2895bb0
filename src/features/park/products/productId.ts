/** Converts a product id from a basket or price to the format of the catalogue: "{AB-1}". */
export const normaliseProductId = (id: string | undefined) =>
  `{${(id ?? '').replace(/[{}]/g, '').toUpperCase()}}`;
