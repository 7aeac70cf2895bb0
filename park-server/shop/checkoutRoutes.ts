/*
 * Answers the calls of the checkout, from checking the basket to asking whether its order exists.
 * StartPaymentApp registers a payment through `begin` and replies with the address of a payment
 * page, where the payment gets accepted; PlaceOrderApp then turns an accepted payment into an
 * order. A quick purchase does all of this in one call with a saved card. Choices such as
 * newsletters and card saving wait on the basket between calls, so they must be set before the
 * order is placed.
 */
import type {
  DeliveryInformationWire,
  DeliveryReplyWire,
  ExpiredProductsWire,
} from '../../src/features/shop/checkout/checkoutWire';
import type { PlaceOrderStatusWire } from '../../src/features/shop/openPayments/orderWire';
import type {
  QuickPurchaseReplyWire,
  StartPaymentReplyWire,
} from '../../src/features/shop/payment/paymentWire';
import { forMembers, refuse, succeed } from '../accounts/controllerAnswers';
import type { ParkCall } from '../createPark';
import { dateText, parkDay } from '../parkTime';
import type { Both } from '../parkTypes';
import type { Route } from '../routes';

import type { Basket } from './baskets';
import { saveCard } from './savedCards';

const reasons = {
  noBasket: { da: 'Kurven er tom.', en: 'The basket is empty.' },
  noBuyer: { da: 'Vi mangler din e-mail.', en: 'We need your email address.' },
  noCard: { da: 'Kortet findes ikke mere.', en: 'That card is no longer there.' },
  isPaid: { da: 'Betalingen er allerede godkendt.', en: 'The payment has been approved already.' },
  notPaid: { da: 'Kortet blev ikke godkendt.', en: 'The card was not accepted.' },
} satisfies Record<string, Both>;

/** A new account can buy before its address is confirmed. */
const buyerOf = ({ park: { accounts }, headers }: ParkCall) =>
  accounts.byToken(headers['logintoken']) ?? accounts.bySignUp(headers['temptoken']);

/** For calls about a basket that can still be paid. */
const withBasket =
  (route: (call: ParkCall, basket: Basket) => ReturnType<Route>): Route =>
  (call) => {
    // The lines are checked inside `answer`, which a call with a login token hands to `forMembers`
    // instead of running it directly. A missing basket and one without lines get the same refusal.
    const basket = call.park.baskets.find(call.headers['basketid']);
    const answer = () =>
      basket?.lines.length ? route(call, basket) : refuse(call, reasons.noBasket);
    // If the login has ended, nobody would get the tickets.
    return call.headers['logintoken'] ? forMembers(answer)(call) : answer();
  };

/**
 * Each call makes a new payment with nothing charged yet, so one basket can have several attempts.
 * Orders are kept by basket id, so these attempts still share one order.
 */
const begin = (call: ParkCall, basket: Basket) =>
  call.park.orders.start({
    basket,
    buyer: buyerOf(call),
    language: call.language,
    isAgreement: call.body['PaymentMethod'] === 'MobilePaySubscription',
  });

const paymentPageOf: Partial<Record<string, string>> = {
  MobilePayAppPayments: 'payment-app',
  MobilePaySubscription: 'payment-agreement',
};

const app = 'POST /AppShop/AppShopCheckout';
const web = 'POST /WebShop/AppShopCheckout';

/** The checkout: buyer, payment and order. */
export const checkoutRoutes: Record<string, Route> = {
  'POST /AppShop/AppShopBasket/ValidateBasketExpiredProducts': withBasket(({ park }, basket) => {
    const today = dateText(parkDay(park.now()));
    // Gives positions in `basket.lines`, counted from 0: lines dated yesterday, undated and
    // yesterday give [0, 2]. A ticket for today is not below `today` and so has not expired.
    const expired = basket.lines.flatMap(({ date }, index) =>
      date !== undefined && dateText(parkDay(date)) < today ? index : [],
    );
    const reply: ExpiredProductsWire = {
      ContainsExpiredProducts: expired.length > 0,
      ExpiredOrderLinePositions: expired,
    };
    return succeed(reply);
  }),
  [`${app}/PostDeliveryInformationApp`]: (call) => {
    const { Email, EmailPermission } = (call.body['Form'] ?? {}) as Partial<
      DeliveryInformationWire['Form']
    >;
    // Guests need an address. Members without one get everything in their account.
    const buyer = buyerOf(call);
    if (!Email && !buyer) return refuse(call, reasons.noBuyer);
    const basket = call.park.baskets.find(call.headers['basketid']);
    // The wish only waits here. `place` applies it later, and only when the payment has a buyer.
    if (basket) basket.newsletters = EmailPermission;
    const reply: DeliveryReplyWire = { CreditCards: buyer?.savedCards ?? [] };
    return succeed(reply);
  },
  [`${app}/StartPaymentApp`]: withBasket((call, basket) => {
    const { id } = begin(call, basket);
    // A method without an entry, or no method at all, leads to the card page.
    const page = paymentPageOf[String(call.body['PaymentMethod'])] ?? 'payment';
    const reply: StartPaymentReplyWire = {
      RedirectUrl: `${call.origin}/pages/${page}?id=${id}&language=${call.language}`,
    };
    return succeed(reply);
  }),
  [`${app}/SetSaveCreditCardApp`]: withBasket((call, basket) => {
    basket.savesCard = call.body['SaveCreditCard'] === true;
    return succeed();
  }),
  [`${app}/QuickPurchaseAndPlaceOrderApp`]: withBasket((call, basket) => {
    const { orders } = call.park;
    const card = buyerOf(call)?.savedCards.find(({ Id }) => Id === call.body['CreditCardId']);
    if (!card?.CanQuickPurchase) return refuse(call, reasons.noCard);
    basket.paidWith = card.Id;
    const payment = begin(call, basket);
    orders.charge(payment);
    const reply: QuickPurchaseReplyWire = { OrderId: orders.place(payment).id };
    return succeed(reply);
  }),
  [`${app}/CancelMobilePayAppPayment`]: (call) => {
    const payment = call.park.orders.findPayment(call.body['PaymentId']);
    if (payment?.charged) return refuse(call, reasons.isPaid);
    // Takes nothing back. The app page reads this mark and then answers 'rejected'.
    if (payment) payment.isCancelled = true;
    return succeed();
  },

  [`${web}/PlaceOrderApp`]: (call) => {
    const { orders } = call.park;
    const { TransactionId, ExternalTransactionId } = call.body;
    const payment = orders.findPayment(TransactionId ?? ExternalTransactionId);
    // `isAccepted` is asked instead of `charged`, because a payment of 0 kroner is accepted with
    // `charged` still 0.
    if (!payment?.isAccepted) return refuse(call, reasons.notPaid);
    const { basket, isAgreement } = payment;
    const buyer = buyerOf(call) ?? payment.buyer;
    // A repeated call finds the order and saves no second card, so this check must come before
    // `place`.
    if (buyer && !orders.find(basket.id) && !isAgreement && (basket.savesCard || basket.renews)) {
      basket.paidWith = saveCard(buyer, '9010').Id;
    }
    orders.place(payment);
    return succeed();
  },
  [`${web}/GetBasketPlaceOrderStatus`]: ({ park, headers }) => {
    // An order counts as soon as `place` has stored it. Its tickets reach the buyer's account
    // later, after 3000 ms unless a mood sets another delay.
    const order = park.orders.find(park.baskets.find(headers['basketid'])?.id);
    const reply: PlaceOrderStatusWire = order
      ? { PlaceOrderStatus: 'Succeeded', OrderId: order.id, PurchasedProducts: order.products }
      : { PlaceOrderStatus: 'None', PurchasedProducts: [], IsPaymentRejected: false };
    return succeed(reply);
  },
};
