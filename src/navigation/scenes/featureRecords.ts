/**
 * What screens hand each other of records whose feature has not moved in yet. Its owner puts
 * `import type` of the real record into `sceneParams.ts` and deletes the row here.
 */

/** A season card as the card screens show it. */
export type CardRecord = { visualId: string; kind?: string };

/** One bought item, as the server's order status lists it. */
export type PurchasedProduct = { VisualId: string; PLU: string; ProductType: string };

/** One requested change of the ticket basket. */
export type BasketChange = { productId: string; quantity: number; selectedDate: Date | null };

export type SeasonCardProduct = { id: string };
export type SeasonCardBasket = object;

/** A day on which a product can be bought. */
export type CalendarDay = { date?: number; productId: string; price: number | null };

export type SavedCreditCard = { id: string; maskedPan: string; typeName: string };
