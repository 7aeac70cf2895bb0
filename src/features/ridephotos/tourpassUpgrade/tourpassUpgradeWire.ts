/** The products that a tour pass can be upgraded with, as the catalogue names them. */
export type EntitlementOptionsWire = { EntitlementProductIds?: string[] | null };
