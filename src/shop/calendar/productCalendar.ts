/** A day on which a product can be bought; a product that is not sold for days has no date. */
export type CalendarItem = { date?: number; productId: string; price: number | null };
