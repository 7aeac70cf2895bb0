import { setPermission, type Member } from '../accounts/members';
import { contentId } from '../content/contentId';
import type { Mails } from '../mails';
import type { Moods } from '../moods';
import type { ProfilePassWire, ProfileTicketWire, PurchasedProduct } from '../parkRecords';
import { serverDate } from '../parkTime';
import type { Language } from '../parkTypes';

import { totalOf, type Basket, type Delivery } from './baskets';
import type { ProductRow } from './productRows';

/** One attempt to pay for a basket. */
export type Payment = {
  id: string;
  basket: Basket;
  buyer?: Member;
  language: Language;
  /** The payment app may take money regularly. */
  isAgreement?: boolean;
  /** What was taken from the buyer, in kroner. */
  charged: number;
  /** The bank has accepted the payment, also one that costs nothing, such as saving a card. */
  isAccepted?: boolean;
  /** The payment app can no longer approve it. */
  isCancelled?: boolean;
};

type Line = Basket['lines'][number];

type Order = {
  id: string;
  basket: Basket;
  buyer?: Member;
  products: PurchasedProduct[];
  /** Tickets that only come by mail. */
  mailed: ProfileTicketWire[];
};

type Kind = Pick<PurchasedProduct, 'ProductType'> & { DisplayGroup: string };

function kindOf({ name, ride }: ProductRow): Kind {
  if (ride) return { DisplayGroup: 'SingleRideTicket', ProductType: 'RideTicketProduct' };
  if (name.startsWith('all-in')) {
    return { DisplayGroup: 'PackageEntranceTourPass', ProductType: 'PackageProduct' };
  }
  const DisplayGroup = name.startsWith('tour-pass') ? 'TourPass' : 'EntranceTicket';
  return { DisplayGroup, ProductType: 'TicketProduct' };
}

/** The upgrades that new tour passes already contain. All others can be bought in the app. */
const includedUpgrades: Partial<Record<string, string[]>> = {
  'tour-pass': [],
  'tour-pass-photo': ['2101'],
};

const FIRST_TICKET_NUMBER = 300_700_010_000;

/** How long it takes until the buyer's account contains what was bought, unless a mood says more. */
const DELIVERY_MS = 3000;

/** Larger orders are only sent by mail. */
const MAX_TICKETS_IN_ACCOUNT = 10;

function addTickets(buyer: Member, tickets: ProfileTicketWire[]) {
  const contact = buyer.profile.PrimaryContact;
  if (!contact) return;
  const Tickets = [...(contact.Tickets ?? []), ...tickets];
  buyer.profile = { ...buyer.profile, PrimaryContact: { ...contact, Tickets } };
}

/** Adds an upgrade to a tour pass or season card of the buyer. */
function upgradePass(buyer: Member, number: string | undefined, upgrade: string) {
  const contact = buyer.profile.PrimaryContact;
  if (!contact) return;
  const change = <Pass extends ProfileTicketWire | ProfilePassWire>(pass: Pass): Pass =>
    pass.VisualId === number
      ? { ...pass, AppliedEntitlements: [...(pass.AppliedEntitlements ?? []), upgrade] }
      : pass;
  const Passes = contact.Passes?.map(change);
  const Tickets = contact.Tickets?.map(change);
  buyer.profile = { ...buyer.profile, PrimaryContact: { ...contact, Passes, Tickets } };
}

const receiptSubject = { da: 'Din kvittering', en: 'Your receipt' };

/** Payments and orders. `charge` can take the money twice, so that tests notice it. */
export function createOrders(now: () => number, moods: Moods, mails: Mails) {
  const payments = new Map<string, Payment>();
  const orders = new Map<string, Order>();
  let tickets = 0;

  function issue({ product, date }: Line, language: Language) {
    const VisualId = String(FIRST_TICKET_NUMBER + (tickets += 1) * 37);
    const { DisplayGroup, ProductType } = kindOf(product);
    const AppliedEntitlements = includedUpgrades[product.name];
    const ticket: ProfileTicketWire = {
      VisualId,
      ...(ProductType === 'PackageProduct' && { TicketType: 'Package' }),
      DisplayGroup,
      Plu: product.plu,
      ProductId: contentId(product.name),
      Title: product.title[language],
      TicketStatus: 'Unused',
      CreatedTime: serverDate(now()),
      BarcodeUrl: `/media/barcodes/${VisualId}.png`,
      ...(date !== undefined && { TicketDate: serverDate(date) }),
      ...(AppliedEntitlements && { AppliedEntitlements, ShowEntitlementUpgrade: true }),
    };
    return { ticket, bought: { VisualId, PLU: product.plu, ProductType } };
  }

  function deliverTickets({ basket: { lines }, language }: Payment): Delivery {
    // The wristband of an upgrade may belong to nobody's account.
    const upgrades = lines.filter(({ product }) => product.upgradeNote);
    const issued = lines
      .filter(({ product }) => !product.upgradeNote)
      .flatMap((line) => Array.from({ length: line.quantity }, () => issue(line, language)));
    const products = issued.map(({ bought }) => bought);
    const newTickets = issued.map(({ ticket }) => ticket);
    const isLarge = issued.length > MAX_TICKETS_IN_ACCOUNT;
    const arrive = (buyer: Member) => {
      if (!isLarge) addTickets(buyer, newTickets);
      for (const { product, upgradedPass } of upgrades) {
        upgradePass(buyer, upgradedPass, product.plu);
      }
    };
    return { products, mailed: isLarge ? newTickets : [], arrive };
  }

  function sendReceipt({ id, basket, buyer, language }: Payment) {
    const to = buyer?.profile.PrimaryContact?.Email;
    // A new payment card for a subscription is an order without lines.
    if (!to || !basket.lines.length) return;
    const link = `/pages/receipt?id=${id}&language=${language}`;
    mails.send({ to, subject: receiptSubject[language], link });
  }

  /** Places the order of a paid basket, only once. */
  function place(payment: Payment): Order {
    const { basket, buyer } = payment;
    const known = orders.get(basket.id);
    if (known) return known;
    const { products = [], mailed = [], arrive } = basket.deliver?.() ?? deliverTickets(payment);
    const { delay = DELIVERY_MS } = moods.all().find(({ path }) => path === 'arrival') ?? {};
    if (buyer && arrive) setTimeout(arrive, delay, buyer);
    if (buyer && basket.newsletters) setPermission(buyer, 0, true);
    const order = { id: `order-${orders.size + 1}`, basket, buyer, products, mailed };
    orders.set(basket.id, order);
    sendReceipt(payment);
    return order;
  }

  return {
    start(about: Omit<Payment, 'id' | 'charged'>): Payment {
      const payment = { ...about, id: `payment-${payments.size + 1}`, charged: 0 };
      payments.set(payment.id, payment);
      return payment;
    },
    findPayment: (id: unknown) => payments.get(String(id)),
    /** The bank has accepted the payment. */
    charge(payment: Payment) {
      payment.charged += totalOf(payment.basket);
      payment.isAccepted = true;
    },
    place,
    find: (basketId: string | undefined) => orders.get(basketId ?? ''),
    all: () => [...orders.values()],
    /** All amounts that were taken, in kroner. */
    charges: () => [...payments.values()].map(({ charged }) => charged).filter(Boolean),
  };
}

export type Orders = ReturnType<typeof createOrders>;
