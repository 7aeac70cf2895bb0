import type { BasketItemWire } from '../../src/features/shop/basket/basketItem';
import type {
  BasketReplyWire,
  DiscountOrderLineWire,
  ModifyBasketWire,
  OrderLineWire,
} from '../../src/features/shop/basket/basketWire';
import type { Member } from '../accounts/members';
import { contentId } from '../content/contentId';
import { pictureAddress } from '../content/page';
import type { ProfileTicketWire, PurchasedProduct } from '../parkRecords';
import { dateText, parkDay, serverDate } from '../parkTime';
import type { Both, Language } from '../parkTypes';

import { productRows, type ProductRow } from './productRows';

type Line = {
  id: string;
  product: ProductRow;
  quantity: number;
  date?: number;
  /** The number of the buyer's tour pass or season card that it upgrades. */
  upgradedPass?: string;
};

/** What a placed order brings. */
export type Delivery = {
  /** What was bought, for the receipt. */
  products?: PurchasedProduct[];
  /** Tickets that only come by mail. */
  mailed?: ProfileTicketWire[];
  /** Adds it to the buyer's account, some seconds after the order. */
  arrive?: (buyer: Member) => void;
};

/** The present prices of products whose price has changed, by their names. */
export type NewPrices = Map<string, number>;

export type Basket = {
  id: string;
  lines: Line[];
  newPrices: NewPrices;
  /** Only for season cards: a value of the list `SubscriptionValidFromSelectorOptions`. */
  start?: number;
  /** For everything except tickets: called when the order is placed. */
  deliver?: () => Delivery;
  /** Saves the new payment card for the next purchase. */
  savesCard?: boolean;
  /** The buyer goes on paying, so the new payment card is always saved. */
  renews?: boolean;
  /** The id of the payment card; missing for agreements with the payment app. */
  paidWith?: string;
  /** The buyer has agreed to newsletters. */
  newsletters?: boolean;
  /** The buyer is in the loyalty programme and gets the member discount. */
  isMember?: boolean;
};

/** 10 % of the price. */
const MEMBER_DISCOUNT = 0.1;
/** VAT: 20 % of the price, which includes it. */
const TAX_RATE = 0.2;

const memberDiscount: Both = { da: 'Årskortrabat', en: 'Season card discount' };

const reasons = {
  unknownProduct: { da: 'Den vare sælger vi ikke mere.', en: 'We no longer sell that.' },
  noDay: { da: 'Vælg først en dag.', en: 'Choose a day first.' },
  noLine: { da: 'Varen ligger ikke i kurven mere.', en: 'That is no longer in your basket.' },
} satisfies Record<string, Both>;

const bare = (id: string | undefined) => (id ?? '').replace(/[{}]/g, '').toLowerCase();

const findProduct = (id: string | undefined) =>
  productRows.find(({ name }) => bare(contentId(name)) === bare(id));

const dayOf = (date: number | undefined) => (date === undefined ? '' : dateText(parkDay(date)));

const unitPrice = ({ newPrices }: Basket, { name, price }: ProductRow) =>
  newPrices.get(name) ?? price;

const priceOf = (basket: Basket) =>
  basket.lines.reduce(
    (sum, { product, quantity }) => sum + unitPrice(basket, product) * quantity,
    0,
  );

const discountOf = (basket: Basket) =>
  basket.isMember ? Math.round(priceOf(basket) * MEMBER_DISCOUNT) : 0;

/** What the buyer pays, in kroner. */
export const totalOf = (basket: Basket) => priceOf(basket) - discountOf(basket);

/** The ticket baskets of one park. */
export function createBaskets() {
  const baskets = new Map<string, Basket>();
  const newPrices: NewPrices = new Map();
  let counter = 0;
  const unique = (kind: string) => `${kind}-${Date.now().toString(36)}-${(counter += 1)}`;

  type Item = Pick<BasketItemWire, 'ProductId' | 'Quantity'> & Partial<BasketItemWire>;
  function add(basket: Basket, { ProductId, Quantity, Date: date }: Item, upgradedPass?: string) {
    const product = findProduct(ProductId);
    if (!product) return reasons.unknownProduct;
    if (product.days && !date) return reasons.noDay;
    const time = product.days && date ? Date.parse(date) : undefined;
    const same = basket.lines.find(
      (line) =>
        line.product === product &&
        dayOf(line.date) === dayOf(time) &&
        line.upgradedPass === upgradedPass,
    );
    if (same) same.quantity += Quantity;
    else {
      const id = unique('line');
      basket.lines.push({ id, product, quantity: Quantity, date: time, upgradedPass });
    }
    return undefined;
  }

  function change(basket: Basket, { Type, Values }: ModifyBasketWire['Modifications'][number]) {
    if (Type === 'add') return add(basket, Values);
    const line = basket.lines.find(({ id }) => id === Values.OrderLineId);
    if (!line) return reasons.noLine;
    if (Type === 'setdate' && Values.Date) line.date = Date.parse(Values.Date);
    if (Type === 'changequantity') line.quantity = Values.Quantity;
    if (Type === 'remove') line.quantity = 0;
    basket.lines = basket.lines.filter(({ quantity }) => quantity > 0);
    return undefined;
  }

  return {
    find: (id: string | undefined) => baskets.get(id ?? ''),
    all: () => [...new Set(baskets.values())],
    /** Another id for the same basket. The earlier ones stay valid. */
    renew(basket: Basket) {
      const id = unique('basket');
      baskets.set(id, basket);
      return id;
    },
    /** Prices that have changed since the baskets were opened. Can be changed by tests. */
    newPrices,
    open(): Basket {
      const basket = { id: unique('basket'), lines: [], newPrices };
      baskets.set(basket.id, basket);
      return basket;
    },
    /** Adds a product that is not sold for a certain day. Upgrades of each pass are a line. */
    put: (basket: Basket, ProductId: string, Quantity: number, upgradedPass?: string) =>
      add(basket, { ProductId, Quantity }, upgradedPass),
    /** Makes all possible changes. Returns the reason for the first one that failed. */
    modify: (basket: Basket, { Modifications }: ModifyBasketWire): Both | undefined =>
      Modifications.map((one) => change(basket, one)).find(Boolean),
  };
}

export type Baskets = ReturnType<typeof createBaskets>;

const toLine = ({ id, product, quantity, date }: Line, index: number): OrderLineWire => ({
  EncryptedId: id,
  ProductId: bare(contentId(product.name)),
  Quantity: quantity,
  Date: date === undefined ? null : serverDate(date),
  Position: index,
  SpecificValue: dayOf(date),
});

/** The reply with the basket. */
export function basketReply(basket: Basket, language: Language, id = basket.id): BasketReplyWire {
  const total = priceOf(basket);
  const discount = discountOf(basket);
  const discountLines: DiscountOrderLineWire[] = [
    {
      Id: contentId('member-discount'),
      Name: memberDiscount[language],
      Quantity: 1,
      PricePerQuantity: discount,
      ProductImage: pictureAddress('season-card'),
    },
  ];
  return {
    Basket: {
      EncryptedId: id,
      OrderLines: basket.lines.map(toLine),
      DiscountOrderLines: discount > 0 ? discountLines : [],
      TotalPrice: total,
      TotalPriceWithDiscount: total - discount,
      TotalDiscount: discount,
      TotalTax: Math.round((total - discount) * TAX_RATE * 100) / 100,
    },
    ProductPrices: {
      Prices: basket.lines.map(({ product }) => ({
        Id: contentId(`price-of-${contentId(product.name)}`),
        ProductId: bare(contentId(product.name)),
        PriceWithDiscount: unitPrice(basket, product),
      })),
    },
  };
}
