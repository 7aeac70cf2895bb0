/*
 * Plays the bank and the payment app for a payment that the checkout has started, and shows the
 * receipt afterwards. Each page finds its payment by the id in the address and takes its language
 * from there too. The card and agreement pages only link to `charge`, which gets the payment
 * accepted but leaves the order to a later call. The app page does both itself and then sends the
 * buyer back to the app with the answer. The payment object is shared with the checkout, so a
 * cancellation there shows up here.
 */
import { ticketTitle } from '../accounts/profileLanguage';
import { html } from '../answers';
import type { ParkCall } from '../createPark';
import { webPage } from '../pageRoutes';
import { readServerDate } from '../parkTime';
import type { Both, Language } from '../parkTypes';
import type { Route } from '../routes';
import { priceText, timeText } from '../wording';

import { totalOf } from './baskets';
import type { Payment } from './orders';

const words = {
  card: {
    da: {
      title: 'Sikker betaling',
      shop: 'Velora, forlystelsespark',
      number: 'Kortnummer',
      expiry: 'Udløb',
      code: 'Kontrolcifre',
      pay: 'Betal',
      refuse: 'Prøv med et kort, der bliver afvist',
      cancel: 'Annuller',
      refused: 'Banken sagde nej til kortet. Der er ikke trukket noget. Prøv et andet kort.',
      note: 'Prøvebetaling: kortet er opdigtet, og der bliver ikke trukket penge.',
    },
    en: {
      title: 'Secure payment',
      shop: 'Velora amusement park',
      number: 'Card number',
      expiry: 'Expires',
      code: 'Security code',
      pay: 'Pay',
      refuse: 'Try a card that is refused',
      cancel: 'Cancel',
      refused: 'The bank said no to this card. Nothing was taken. Try another card.',
      note: 'Test payment: the card is made up, and no money is taken.',
    },
  },
  app: {
    da: {
      title: 'Betal til Velora',
      pay: 'Godkend',
      reject: 'Afvis',
      note: 'Denne side spiller betalingsappen. Luk den, hvis du vil gå tilbage uden at svare.',
    },
    en: {
      title: 'Pay Velora',
      pay: 'Approve',
      reject: 'Decline',
      note: 'This page plays the payment app. Close it to go back without an answer.',
    },
  },
  agreement: {
    da: {
      title: 'Aftale med Velora',
      pay: 'Godkend aftalen',
      reject: 'Nej tak',
      note: 'Denne side spiller betalingsappen. Der bliver ikke trukket penge.',
    },
    en: {
      title: 'Agreement with Velora',
      pay: 'Approve the agreement',
      reject: 'No thanks',
      note: 'This page plays the payment app. No money is taken.',
    },
  },
} satisfies Record<string, Both<Record<string, string>>>;

/** Looks like the page of a bank, not like the park's app. */
const cardStyle = `*{box-sizing:border-box}body{margin:0;background:#eef2f6;color:#1c2733;font:16px/1.45 system-ui,sans-serif}
form{max-width:400px;margin:0 auto;padding:20px 20px 28px}
header{display:flex;justify-content:space-between;align-items:baseline;margin-bottom:16px}h1{margin:0;font-size:20px}
header b{font-size:20px}p{margin:0 0 16px;color:#526070;font-size:14px}
fieldset{display:grid;grid-template-columns:1fr 1fr;gap:12px;margin:0 0 16px;padding:16px;border:0;border-radius:14px;background:#fff;box-shadow:0 1px 3px #1c273326}
label{font-size:13px;color:#526070}label:first-child{grid-column:1/3}
input{display:block;width:100%;height:46px;margin-top:4px;padding:0 12px;border:1px solid #b8c4d0;border-radius:9px;font:17px system-ui,sans-serif;color:#1c2733}
input:focus{outline:2px solid #1f6feb;border-color:#1f6feb}
button{width:100%;height:52px;border:0;border-radius:10px;background:#1f6feb;color:#fff;font:600 17px system-ui,sans-serif;cursor:pointer}
a{display:block;padding:12px;text-align:center;color:#1f6feb;text-decoration:none;font-size:15px}
.no{padding:12px;border-radius:9px;background:#fde8e6;color:#8f1d14}small{display:block;text-align:center;color:#526070}`;

/**
 * Shared by the app page and the agreement page. `a+a` restyles a link that directly follows
 * another, so the refusing link has to come right after the approving one.
 */
const appStyle = `body{display:grid;min-height:100vh;margin:0;place-content:center;gap:14px;padding:24px;box-sizing:border-box;background:#5a78ff;color:#fff;font:17px/1.4 system-ui,sans-serif;text-align:center}
h1{margin:0;font-size:22px;font-weight:500}b{font-size:44px}
a{display:block;width:min(300px,80vw);padding:15px 0;border-radius:28px;background:#fff;color:#3350d8;font-weight:600;text-decoration:none}
a+a{background:none;color:#fff}small{max-width:300px;opacity:.85}`;

/**
 * The title, style and body go into the page as they are, so any markup in them takes effect. Text
 * that should appear literally has to be escaped before it gets here.
 */
const document = (language: Language, title: string, style: string, body: string) =>
  html(`<!doctype html><html lang="${language}"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${title}</title><style>${style}</style>${body}</html>`);

/**
 * Everything except exactly 'en' becomes Danish, also a missing value, so the lookups in `words`
 * have a language to work with.
 */
const languageOf = ({ query }: ParkCall): Language =>
  query.get('language') === 'en' ? 'en' : 'da';

const amountOf = ({ basket }: Payment, language: Language) => priceText(totalOf(basket), language);

/** For pages about a payment that has started. */
const withPayment =
  (route: (call: ParkCall, payment: Payment) => ReturnType<Route>): Route =>
  (call) => {
    // A missing id is looked up as the text 'null'. Ids look like 'payment-1', so that finds
    // nothing and ends in the 404.
    const payment = call.park.orders.findPayment(call.query.get('id'));
    return payment ? route(call, payment) : html('Unknown payment', 404);
  };

/**
 * Showing this page changes nothing. The form has no method, so the browser sends it as a GET and
 * the hidden fields arrive in the query, where `charge` reads `transactionId`.
 */
const cardPage = withPayment((call, payment) => {
  const language = languageOf(call);
  const text = words.card[language];
  // A refused card is only this page again with a notice. The payment keeps its id and stays
  // uncharged, so the buyer can still pay with the next try.
  const again = `/pages/payment?id=${payment.id}&language=${language}&refused=1`;
  return document(
    language,
    text.title,
    cardStyle,
    // The fields have no names, so the form does not send what is typed.
    `<form action="/pages/app/purchaseRedirect">
<header><h1>${text.title}</h1><b>${amountOf(payment, language)}</b></header><p>${text.shop}</p>
${call.query.has('refused') ? `<p class="no" role="alert">${text.refused}</p>` : ''}
<fieldset><label>${text.number}<input inputmode="numeric" autocomplete="off" value="4571 1234 5678 9010"></label>
<label>${text.expiry}<input inputmode="numeric" autocomplete="off" value="12/29"></label>
<label>${text.code}<input inputmode="numeric" autocomplete="off" value="123"></label></fieldset>
<input type="hidden" name="transactionId" value="${payment.id}"><input type="hidden" name="status" value="ok">
<input type="hidden" name="error"><input type="hidden" name="externalId" value="bank-${payment.id}">
<button>${text.pay} ${amountOf(payment, language)}</button>
<a href="/pages/app/purchaseCancel">${text.cancel}</a><a href="${again}">${text.refuse}</a>
<small>${text.note}</small></form>`,
  );
});

/** Returns to the app: in the window that opened this page, on the phone, or by the web address. */
const callApp = (status: string, isBrowser: boolean) => `<script>
const link = 'vuruzaziv://app/appPaymentsRedirect?status=${status}';
if (opener) { opener.postMessage(link, location.origin); close(); }
else if (${!isBrowser} && /Android|iPhone/.test(navigator.userAgent)) location.href = link;
else location.href = '/?link=' + encodeURIComponent(link);
</script>`;

const appPage = withPayment((call, payment) => {
  const language = languageOf(call);
  const text = words.app[language];
  // A cancellation outranks the answer in the address, so approving too late neither charges nor
  // places anything. Even the first load then goes straight back to the app.
  const answer = payment.isCancelled ? 'rejected' : call.query.get('answer');
  // The links on this page load it again with an answer, and that load may be repeated. For a
  // basket of 200 kroner the first one raises `charged` from 0 to 200, and later ones skip this
  // block.
  if (answer === 'successful' && !payment.charged) {
    call.park.orders.charge(payment);
    // Placed here and not by a later call, so the order status is already 'Succeeded' when the
    // buyer returns to the app, or even if the page is closed before that.
    call.park.orders.place(payment);
  }
  const isBrowser = call.query.has('browser');
  // The `browser` mark has to travel along, because the next load decides with it whether
  // `callApp` may open the app link on a phone.
  const answerWith = (status: string) =>
    `/pages/payment-app?id=${payment.id}&language=${language}&answer=${status}${isBrowser ? '&browser=1' : ''}`;
  const body = `<h1>${text.title}</h1><b>${amountOf(payment, language)}</b>
<a href="${answerWith('successful')}">${text.pay}</a><a href="${answerWith('rejected')}">${text.reject}</a>
<small>${text.note}</small>`;
  // Only these two words reach the script in `callApp`. No answer, or any other one, shows the
  // question again.
  const known = ['successful', 'rejected'].find((status) => status === answer);
  return document(language, text.title, appStyle, known ? callApp(known, isBrowser) : body);
});

/** Charges only once, however often the page is loaded. */
const charge: Route = ({ park, query }) => {
  const payment = park.orders.findPayment(query.get('transactionId'));
  // With a total of 0, `charged` stays 0 and a reload charges again, which adds nothing and leaves
  // the payment accepted. The order is not placed here; PlaceOrderApp does that once it sees
  // `isAccepted`.
  if (payment && !payment.charged) park.orders.charge(payment);
  return html('');
};

/** The buyer allows the park to take the price regularly. */
const agreementPage = withPayment((call, payment) => {
  const language = languageOf(call);
  const text = words.agreement[language];
  // Approving leads to the same `charge` as the card form, only under another address.
  // PlaceOrderApp later saves no card for such a payment, because `begin` has marked it as an
  // agreement.
  return document(
    language,
    text.title,
    appStyle,
    `<h1>${text.title}</h1><b>${amountOf(payment, language)}</b>
<a href="/pages/app/abonnement/betaling?transactionId=${payment.id}">${text.pay}</a>
<a href="/pages/app/purchaseCancel">${text.reject}</a><small>${text.note}</small>`,
  );
});

/** The page that the mail after a purchase leads to. */
const receiptPage = withPayment((call, payment) => {
  const language = languageOf(call);
  const dayOf = (date?: number) =>
    date === undefined ? '' : timeText(date, language, { dateStyle: 'long' });
  const rows = payment.basket.lines.map(
    ({ product, quantity, date }) =>
      `<tr><td>${quantity} ×</td><td>${product.title[language]}</td><td>${dayOf(date)}</td></tr>`,
  );
  // The buyer hands the codes to others, so each says whom it is for.
  const tickets = call.park.orders.find(payment.basket.id)?.mailed ?? [];
  // Usually empty, since tickets made by `deliverTickets` are listed as mailed only above 10 in
  // one order: 11 tickets give 11 codes here, 10 give none. Before the order is placed there are
  // none either.
  const codes = tickets.map((ticket) => {
    const { VisualId, BarcodeUrl, TicketDate } = ticket;
    // A ticket carries its date as server text, while basket lines have a number, so it is read
    // back before `dayOf` can format it.
    const day = dayOf(TicketDate === undefined ? undefined : readServerDate(TicketDate));
    return `<p><b>${ticketTitle(ticket, language)}</b> ${day}<br>
<img src="${BarcodeUrl}" width="240" alt="${VisualId}"><br>${VisualId}</p>`;
  });
  const title = { da: 'Kvittering', en: 'Receipt' }[language];
  const paid = { da: 'Betalt', en: 'Paid' }[language];
  const body = `<table>${rows.join('')}</table><p>${paid}: ${amountOf(payment, language)}</p>${codes.join('')}`;
  return webPage(title, body, language);
});

/** The payment pages, and the addresses that they open when the buyer has finished. */
export const paymentPages: Record<string, Route> = {
  'GET /pages/payment': cardPage,
  'GET /pages/payment-app': appPage,
  'GET /pages/payment-agreement': agreementPage,
  'GET /pages/receipt': receiptPage,
  'GET /pages/app/purchaseRedirect': charge,
  'GET /pages/app/abonnement/betaling': charge,
  'GET /pages/app/purchaseCancel': () => html(''),
};
