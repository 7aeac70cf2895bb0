import type { OrderLine } from './assembleBasket';

/** How a product came into the basket. */
export type PurchaseType = 'Main Product' | 'Add-on' | 'Upsale';

/** All tickets are added to the basket with this type. */
const PRODUCT_CONCEPTS = { ENTRY_TICKET: 'AdultAndKidsEntranceTickets' } as const;

/** One requested change of the ticket basket. */
export type BasketItem = {
  productId: string;
  quantity: number;
  /** Epoch milliseconds. Null unless the product is sold for a chosen day. */
  selectedDate: number | null;
  conceptType: string;
  /** The shop category in which the product was chosen. */
  conceptId: string;
  /** The line to change. Null for a new product. */
  orderLineId: string | null;
  purchaseType?: PurchaseType;
};

const emptyItem: BasketItem = {
  productId: '',
  quantity: 0,
  selectedDate: null,
  conceptType: '',
  conceptId: '',
  orderLineId: null,
};

/** A product to add to the basket. */
export const newBasketItem = (fields: Partial<BasketItem>): BasketItem => ({
  ...emptyItem,
  conceptType: PRODUCT_CONCEPTS.ENTRY_TICKET,
  ...fields,
});

/** For changes of an existing line: `{ ...createBasketItem(line), quantity: 3 }`. */
export const createBasketItem = (line: OrderLine): BasketItem => ({
  ...emptyItem,
  productId: line.productId,
  quantity: line.quantity,
  selectedDate: line.date,
  orderLineId: line.orderLineId,
});

/** Converts a change to the server's format. Fields without a value are left out. */
export const toServerFormat = (item: BasketItem) => ({
  ProductId: item.productId,
  Quantity: item.quantity,
  Date: item.selectedDate === null ? undefined : new Date(item.selectedDate).toISOString(),
  ConceptType: item.conceptType || undefined,
  ConceptId: item.conceptId || undefined,
  OrderLineId: item.orderLineId || undefined,
});

export type BasketItemWire = ReturnType<typeof toServerFormat>;

/** The kinds of change that the server accepts. */
export type BasketActionType = 'add' | 'remove' | 'changequantity' | 'replaceproduct' | 'setdate';
export type BasketAction = { type: BasketActionType; basketItem: BasketItem };
