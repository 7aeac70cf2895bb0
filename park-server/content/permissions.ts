import type { PermissionWire } from '../../src/features/account/permissions/permissionWire';
import type { Both } from '../parkTypes';

import { contentId } from './contentId';
import type { Asked } from './dataLists';

/** The consents, with their numbers and names in the app. */
export const permissionTypes = [
  { type: 0, word: 'veloraall' },
  { type: 1, word: 'varbo' },
  { type: 2, word: 'kvikbod' },
  { type: 3, word: 'membership' },
] as const;

type PermissionRow = {
  type: number;
  title: Both;
  text: Both;
  removeOnly?: boolean;
  alertTitle: Both;
  alertText: Both;
};

const rows: readonly PermissionRow[] = [
  {
    type: 0,
    title: { da: 'Nyheder fra Velora', en: 'News from Velora' },
    text: {
      da: '<p>Vi må skrive til dig om koncerter, sæsonstart, konkurrencer og fordele i parken. Du hører fra os et par gange om måneden på e-mail, sms og i appen.</p>',
      en: '<p>We may write to you about concerts, the start of the season, competitions and offers in the park. You hear from us a few times a month by email, text message and in the app.</p>',
    },
    alertTitle: { da: 'Vil du afmelde nyhederne?', en: 'Unsubscribe from news?' },
    alertText: {
      da: 'Så får du heller ikke besked om medlemsaftener og forsalg.',
      en: 'You won’t hear about members’ evenings and early tickets either.',
    },
  },
  {
    type: 3,
    title: { da: 'Service om dit årskort', en: 'Service for your season card' },
    text: {
      da: '<p>Vi giver besked, når kortet skal fornyes, når en betaling ikke gik igennem, og når åbningstiderne ændrer sig.</p>',
      en: '<p>We tell you when your card needs renewing, when a payment failed and when opening hours change.</p>',
    },
    alertTitle: { da: 'Ingen beskeder om kortet?', en: 'No messages about your card?' },
    alertText: {
      da: 'Du skal så selv huske at forny det.',
      en: 'You’ll have to remember to renew it yourself.',
    },
  },
  {
    type: 1,
    title: { da: 'Venner af teatret', en: 'Friends of the theatre' },
    text: {
      da: '<p>Nyt fra Lanterneteatret og Koncertsalen. Tilmelding sker i teatret.</p>',
      en: '<p>News from the Lantern Theatre and the Concert Hall. You sign up at the theatre.</p>',
    },
    removeOnly: true,
    alertTitle: { da: 'Forlad teatrets venner?', en: 'Leave the friends of the theatre?' },
    alertText: {
      da: 'Du kan kun melde dig til igen i teatret.',
      en: 'You can only sign up again at the theatre.',
    },
  },
];

const remove = { da: 'Træk samtykke tilbage', en: 'Withdraw consent' };
const cancel = { da: 'Behold', en: 'Keep it' };
const confirm = { da: 'Ja, afmeld', en: 'Yes, unsubscribe' };

export const permissions = ({ language }: Asked): PermissionWire[] =>
  rows.map((row) => ({
    Id: contentId(`permission-${row.type}`),
    Type: row.type,
    Title: row.title[language],
    Text: row.text[language],
    RemoveOnly: row.removeOnly ?? false,
    RemoveButtonText: remove[language],
    AlertTitle: row.alertTitle[language],
    AlertBody: row.alertText[language],
    AlertButtonCancel: cancel[language],
    AlertButtonConfirm: confirm[language],
  }));
