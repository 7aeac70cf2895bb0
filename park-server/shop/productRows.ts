import { rideRows } from '../content/rideRows';
import type { Both } from '../parkTypes';

/** The days for which a ticket is sold. */
export type TicketDays = 'daily' | 'weekdays' | 'weekends' | 'evenings';

export type ProductRow = {
  /** The name in the tables here. The id is made from it. */
  name: string;
  plu: string;
  title: Both;
  /** In kroner. */
  price: number;
  picture: string;
  /** The text in the basket, below the title. */
  label: Both;
  /** Sold for a chosen day. */
  days?: TicketDays;
  atMost?: number;
  /** How the bought product is used. */
  usage?: Both;
  /** The ride that a single-ride ticket is for. */
  ride?: string;
  isRidePhoto?: boolean;
  /** Shown with the small print when it is offered as an upgrade of a ride pass. */
  upgradeNote?: Both;
};

const onDay = { da: 'Gælder {date}', en: 'Valid {date}' };
const forFamilies = {
  da: 'Gælder {date} for to voksne og tre børn',
  en: 'Valid {date} for two adults and three children',
};
const today = { da: 'Gælder i dag', en: 'Valid today' };
const anyDay = { da: 'Gælder en valgfri dag', en: 'Valid on a day of your choice' };
const allSeason = { da: 'Gælder hele sæsonen', en: 'Valid all season' };

const atTheGate = {
  da: '<p>Vis koden ved indgangen. Du kan gå ud og ind hele dagen.</p>',
  en: '<p>Show the code at the gate. You can leave and come back all day.</p>',
};
const packageAtTheGate = {
  da: '<p>Vis koden ved indgangen. Er den til en anden, så send et skærmbillede.</p>',
  en: '<p>Show the code at the gate. If it’s for someone else, send them a screenshot.</p>',
};
const familyAtTheGate = {
  da: '<p>Vis koden ved indgangen. Den lukker to voksne og tre børn ind på én gang.</p>',
  en: '<p>Show the code at the gate. It lets in two adults and three children at once.</p>',
};
const inTheEvening = {
  da: '<p>Vis koden ved indgangen fra klokken 18.</p>',
  en: '<p>Show the code at the gate from 6 pm.</p>',
};
const atTheRide = {
  da: '<p>Byt koden til et armbånd ved et af billethusene.</p>',
  en: '<p>Trade the code for a wristband at any ticket booth.</p>',
};

const tickets: readonly ProductRow[] = [
  {
    name: 'day-adult',
    plu: '1001',
    title: { da: 'Dagsbillet, voksen', en: 'Day ticket, adult' },
    price: 160,
    picture: 'gate',
    label: onDay,
    days: 'daily',
    usage: atTheGate,
  },
  {
    name: 'day-child',
    plu: '1002',
    title: { da: 'Dagsbillet, barn', en: 'Day ticket, child' },
    price: 80,
    picture: 'gate',
    label: onDay,
    days: 'daily',
    usage: atTheGate,
  },
  {
    name: 'all-in-adult',
    plu: '1011',
    title: { da: 'Entré og turpas, voksen', en: 'Entry and ride pass, adult' },
    price: 389,
    picture: 'ferris-wheel',
    label: onDay,
    days: 'daily',
    usage: packageAtTheGate,
  },
  {
    name: 'all-in-child',
    plu: '1012',
    title: { da: 'Entré og turpas, barn', en: 'Entry and ride pass, child' },
    price: 309,
    picture: 'ferris-wheel',
    label: onDay,
    days: 'daily',
    usage: packageAtTheGate,
  },
  {
    name: 'family-weekday',
    plu: '1031',
    title: { da: 'Familiebillet, hverdag', en: 'Family ticket, weekday' },
    price: 449,
    picture: 'garden',
    label: forFamilies,
    days: 'weekdays',
    atMost: 4,
    usage: familyAtTheGate,
  },
  {
    name: 'family-weekend',
    plu: '1032',
    title: { da: 'Familiebillet, weekend', en: 'Family ticket, weekend' },
    price: 499,
    picture: 'garden',
    label: forFamilies,
    days: 'weekends',
    atMost: 4,
    usage: familyAtTheGate,
  },
  {
    name: 'birthday-child',
    plu: '1041',
    title: { da: 'Fødselsdagsbarn', en: 'Birthday child' },
    price: 95,
    picture: 'carousel',
    label: onDay,
    days: 'daily',
    atMost: 3,
    usage: atTheGate,
  },
  {
    name: 'evening-adult',
    plu: '1021',
    title: { da: 'Aftenbillet, voksen', en: 'Evening ticket, adult' },
    price: 110,
    picture: 'lanterns',
    label: onDay,
    days: 'evenings',
    usage: inTheEvening,
  },
  {
    name: 'evening-child',
    plu: '1022',
    title: { da: 'Aftenbillet, barn', en: 'Evening ticket, child' },
    price: 55,
    picture: 'lanterns',
    label: onDay,
    days: 'evenings',
    usage: inTheEvening,
  },
  {
    name: 'tour-pass',
    plu: '2001',
    title: { da: 'Turpas', en: 'Ride pass' },
    price: 249,
    picture: 'swings',
    label: anyDay,
    usage: atTheRide,
  },
  {
    name: 'tour-pass-photo',
    plu: '2002',
    title: { da: 'Turpas med turfotos', en: 'Ride pass with ride photos' },
    price: 299,
    picture: 'photo-shop',
    label: anyDay,
    usage: atTheRide,
  },
  {
    name: 'tour-pass-plus-photos',
    plu: '2101',
    title: { da: 'Turfotos til turpasset', en: 'Ride photos for your ride pass' },
    price: 69,
    picture: 'coaster-photo',
    label: today,
    usage: {
      da: '<p>Alle dagens turfotos, uden vandmærke.</p>',
      en: '<p>All of today’s ride photos, without a watermark.</p>',
    },
    upgradeNote: today,
  },
  {
    name: 'tour-pass-plus-shortcut',
    plu: '2102',
    title: { da: 'Spring køen over', en: 'Skip the queue' },
    price: 129,
    picture: 'coaster',
    label: today,
    usage: {
      da: '<p>Gå forrest i køen til tre forlystelser.</p>',
      en: '<p>Go to the front of the queue at three rides.</p>',
    },
    upgradeNote: today,
  },
  {
    name: 'cocoa-and-waffle',
    plu: '3001',
    title: { da: 'Kakao og vaffel', en: 'Hot chocolate and a waffle' },
    price: 65,
    picture: 'chocolate',
    label: allSeason,
    atMost: 10,
    usage: {
      da: '<p>Vis koden i Chokoladehuset.</p>',
      en: '<p>Show the code at the Chocolate House.</p>',
    },
  },
  {
    name: 'ride-photo',
    plu: '4001',
    title: { da: 'Turfoto', en: 'Ride photo' },
    price: 69,
    picture: 'photo-shop',
    label: { da: 'Ligger i appen med det samme', en: 'In the app at once' },
    atMost: 1,
    isRidePhoto: true,
  },
];

/** A ticket for a single ride, for every ride that costs money. */
const rideTickets: readonly ProductRow[] = rideRows.flatMap(
  ({ name, title, price, pictures }, index) =>
    price
      ? {
          name: `ticket-${name}`,
          plu: String(5001 + index),
          title: { da: `Enkelttur: ${title.da}`, en: `Single ride: ${title.en}` },
          price,
          picture: pictures[0] ?? 'ticket-booth',
          label: { da: 'Gælder en tur', en: 'Valid for one ride' },
          ride: name,
        }
      : [],
);

/** All products that a ticket basket can hold. */
export const productRows: readonly ProductRow[] = [...tickets, ...rideTickets];
