import type { OrderLine } from './assembleBasket';

/** How a product came into the basket. */
export type PurchaseType = 'Main Product' | 'Add-on' | 'Upsale';

/** Entrance tickets; every ticket of the shop goes into the basket as one of them. */
const PRODUCT_CONCEPTS = { ENTRY_TICKET: 'AdultAndKidsEntranceTickets' } as const;

/** One requested change of the ticket basket. */
export type BasketItem = {
  productId: string;
  quantity: number;
  /** Epoch milliseconds; only for a product that is sold for a chosen day. */
  selectedDate: number | null;
  conceptType: string;
  /** The shop category in which the product was chosen. */
  conceptId: string;
  /** The basket's line that is to change. */
  orderLineId: string | null;
  purchaseType?: PurchaseType;
};

const nothing: BasketItem = {
  productId: '',
  quantity: 0,
  selectedDate: null,
  conceptType: '',
  conceptId: '',
  orderLineId: null,
};

/** A product that is to go into the basket. */
export const newBasketItem = (fields: Partial<BasketItem>): BasketItem => ({
  ...nothing,
  conceptType: PRODUCT_CONCEPTS.ENTRY_TICKET,
  ...fields,
});

/** A line of the basket, to be changed: `{ ...createBasketItem(line), quantity: 3 }`. */
export const createBasketItem = (line: OrderLine): BasketItem => ({
  ...nothing,
  productId: line.productId,
  quantity: line.quantity,
  selectedDate: line.date,
  orderLineId: line.orderLineId,
});

/** The "Values" of a change as the server wants them; fields without a value are left out. */
export const toServerFormat = (item: BasketItem) => ({
  ProductId: item.productId,
  Quantity: item.quantity,
  Date: item.selectedDate === null ? undefined : new Date(item.selectedDate).toISOString(),
  ConceptType: item.conceptType || undefined,
  ConceptId: item.conceptId || undefined,
  OrderLineId: item.orderLineId || undefined,
});

export type BasketItemWire = ReturnType<typeof toServerFormat>;

/** The kinds of change that the server knows. */
export type BasketActionType = 'add' | 'remove' | 'changequantity' | 'replaceproduct' | 'setdate';
export type BasketAction = { type: BasketActionType; basketItem: BasketItem };
