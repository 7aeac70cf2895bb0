import type { Both } from '../parkTypes';

export type SeasonCardRow = {
  name: string;
  plu: string;
  /** The kind of the card in the account, as in `passRows`. */
  kind: string;
  title: Both;
  /** One line for each advantage. */
  perks: Both<readonly string[]>;
  picture: string;
  /** Announces a new price, as HTML. */
  comingPrice?: Both;
  /** The price for a month and for a year, in kroner. */
  monthly: number;
  yearly: number;
  /** The monthly payments begin after a month. */
  isFirstMonthFree?: boolean;
  /** The text on the banner above the card. */
  kicker?: Both;
};

/** The season cards that can be bought, cheapest first. */
export const seasonCardRows: readonly SeasonCardRow[] = [
  {
    name: 'season-card-junior',
    plu: '6004',
    kind: 'JUN',
    picture: 'season-card-green',
    title: { da: 'Juniorkort', en: 'Junior Card' },
    perks: {
      da: ['Fri entré for børn fra 3 til 11 år', 'En ballon på fødselsdagen'],
      en: ['Free entry for children aged 3 to 11', 'A balloon on the birthday'],
    },
    monthly: 25,
    yearly: 249,
    isFirstMonthFree: true,
    kicker: { da: 'Første måned gratis', en: 'First month free' },
  },
  {
    name: 'season-card-plain',
    plu: '6001',
    kind: 'VC',
    picture: 'season-card-green',
    title: { da: 'Velorakort', en: 'Velora Card' },
    perks: {
      da: ['Fri entré hele året', '10 % i butikkerne'],
      en: ['Free entry all year', '10% off in the shops'],
    },
    monthly: 39,
    yearly: 399,
  },
  {
    name: 'season-card-silver',
    plu: '6002',
    kind: 'SC',
    picture: 'season-card-silver',
    title: { da: 'Sølvkort', en: 'Silver Card' },
    perks: {
      da: ['Fri entré for dig og en ven', '10 % i butikker og restauranter', 'Medlemsaftener'],
      en: [
        'Free entry for you and a friend',
        '10% off in shops and restaurants',
        'Members’ evenings',
      ],
    },
    monthly: 65,
    yearly: 649,
    kicker: { da: 'De flestes valg', en: 'Most people’s choice' },
  },
  {
    name: 'season-card-gold',
    plu: '6003',
    kind: 'GC',
    picture: 'season-card-gold',
    comingPrice: {
      da: '<p>Fra næste sæson koster kortet 139 kr. om måneden.</p>',
      en: '<p>From next season the card costs DKK 139 a month.</p>',
    },
    title: { da: 'Guldkort', en: 'Gold Card' },
    perks: {
      da: ['Entré og alle ture, hele året', 'En kø for dig selv', 'Alle dine turfotos'],
      en: ['Entry and every ride, all year', 'A queue of your own', 'All your ride photos'],
    },
    monthly: 129,
    yearly: 1295,
  },
];
