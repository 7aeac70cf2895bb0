import type { Both } from '../parkTypes';

type OptionRow = {
  label?: Both;
  adult?: string;
  child?: string;
  /** The prices of the same tickets bought one by one. */
  before?: { adult?: number; child?: number };
};

type CategoryRow = {
  name: string;
  title: Both;
  subtitle: Both;
  splash?: Both;
  picture: string;
  /** The products of each choice, by their names. */
  options: readonly OptionRow[];
  /** One paragraph for each text. */
  text: Both<readonly string[]>;
  info: Both<readonly string[]>;
  /** Another category, which is offered too on the days when it is sold. */
  related?: { category: string; link: Both };
};

/** Whoever got a wristband at a ticket booth has no ride pass in the account to add photos to. */
const wristbandScanner = (title: string) => `<a href="app:606">${title}</a>`;

/** The categories of the shop. Each has its own page. */
export const categoryRows: readonly CategoryRow[] = [
  {
    name: 'day-ticket',
    title: { da: 'Dagsbillet', en: 'Day ticket' },
    subtitle: {
      da: '<p>Haverne, musikken og lanternerne</p>',
      en: '<p>The gardens, the music and the lanterns</p>',
    },
    picture: 'gate',
    options: [{ adult: 'day-adult', child: 'day-child' }],
    text: {
      da: [
        'Kom, når vi åbner, og bliv, til lanternerne slukkes. Billetten gælder hele dagen, og du kan gå ud og ind, så tit du vil.',
        'Med den kan du se parkens gratis shows og koncerter. Turene betaler du for, når du får lyst til dem.',
      ],
      en: [
        'Come when we open and stay until the lanterns go out. The ticket is good all day, and you can leave and come back as often as you like.',
        'It lets you see the park’s free shows and concerts. You pay for the rides when you feel like one.',
      ],
    },
    info: {
      da: [
        'Børn under 3 år kommer gratis ind. Børnebilletten gælder til og med 11 år.',
        'Kan du ikke komme alligevel? Skriv til os dagen før, så flytter vi billetten.',
      ],
      en: [
        'Children under 3 come in for free. The child ticket is for children up to 11.',
        'Can’t make it after all? Write to us the day before, and we move your ticket.',
      ],
    },
    related: { category: 'evening-ticket', link: { da: 'Spar på aftenen', en: 'Save at night' } },
  },
  {
    name: 'all-in',
    title: { da: 'Entré og turpas', en: 'Entry and ride pass' },
    subtitle: {
      da: '<p>Alle turene, så tit du tør</p>',
      en: '<p>Every ride, as often as you dare</p>',
    },
    splash: { da: 'Spar 20 kr.', en: 'Save DKK 20' },
    picture: 'ferris-wheel',
    options: [{ adult: 'all-in-adult', child: 'all-in-child', before: { adult: 409, child: 329 } }],
    text: {
      da: [
        'Et armbånd om håndleddet, og resten af dagen går du bare lige ind. Vil du prøve det meste, er det her det billigste.',
        'Du får også en kakao og en vaffel. Voksne får et turfoto med hjem.',
      ],
      en: [
        'A band around your wrist, and for the rest of the day you just walk on. If you want to try most of the rides, this is the cheapest way.',
        'You also get a hot chocolate and a waffle. Adults get a ride photo to take home.',
      ],
    },
    info: {
      da: ['Nogle ture har et højdekrav. Du kan se dem under Forlystelser.'],
      en: ['Some rides have a height limit. You find them under Rides.'],
    },
  },
  {
    name: 'family-ticket',
    title: { da: 'Familiebillet', en: 'Family ticket' },
    subtitle: {
      da: '<p>To voksne og tre børn</p>',
      en: '<p>Two adults and three children</p>',
    },
    splash: {
      da: 'Med is til alle tre børn på Søpromenaden, også i weekenden',
      en: 'With ice cream for all three children at the lake, also on weekends',
    },
    picture: 'garden',
    options: [
      {
        label: { da: 'Hverdag', en: 'Weekday' },
        adult: 'family-weekday',
        before: { adult: 560 },
      },
      {
        label: { da: 'Weekend', en: 'Weekend' },
        adult: 'family-weekend',
        before: { adult: 560 },
      },
    ],
    text: {
      da: [
        'Én billet til hele familien. I får en kode, som lukker jer alle ind på én gang.',
        'På hverdage er der kortere køer, og billetten koster mindre.',
      ],
      en: [
        'One ticket for the whole family. You get one code that lets you all in at once.',
        'On weekdays the queues are shorter, and the ticket costs less.',
      ],
    },
    info: {
      da: ['Er I flere? Køb en dagsbillet til hver af de andre.'],
      en: ['More of you? Buy a day ticket for each of the others.'],
    },
  },
  {
    name: 'birthday-ticket',
    title: { da: 'Fødselsdagsbarn', en: 'Birthday child' },
    subtitle: {
      da: '<p>Entré, papirkrone og en tur i karrusellen</p>',
      en: '<p>Entry, a paper crown and a ride on the carousel</p>',
    },
    picture: 'carousel',
    options: [{ child: 'birthday-child' }],
    text: {
      da: ['Hent kronen ved indgangen. Så ved alle, hvem de skal synge for.'],
      en: ['Pick up the crown at the gate. Then everybody knows who to sing for.'],
    },
    info: {
      da: ['Gælder på fødselsdagen og ugen efter, til og med 11 år.'],
      en: ['For children up to 11, on their birthday and the week after it.'],
    },
  },
  {
    name: 'evening-ticket',
    title: { da: 'Aftenbillet', en: 'Evening ticket' },
    subtitle: {
      da: '<p>Fredag og lørdag fra klokken 18</p>',
      en: '<p>Fridays and Saturdays from 6 pm</p>',
    },
    splash: { da: 'Koncert om fredagen', en: 'Concert on Fridays' },
    picture: 'lanterns',
    options: [{ adult: 'evening-adult', child: 'evening-child' }],
    text: {
      da: [
        'Når det bliver mørkt, tænder vi tusind lanterner og skruer op for musikken. Aftenbilletten gælder fra klokken 18, til vi lukker.',
      ],
      en: [
        'When it gets dark we light a thousand lanterns and turn up the music. The evening ticket is good from 6 pm until we close.',
      ],
    },
    info: {
      da: ['Om fredagen er der koncert på søen klokken 20. Tag et tæppe med.'],
      en: ['On Fridays there’s a concert on the lake at 8 pm. Bring a blanket.'],
    },
  },
  {
    name: 'tour-pass',
    title: { da: 'Turpas', en: 'Ride pass' },
    subtitle: {
      da: '<p>Alle ture på en valgfri dag</p>',
      en: '<p>Every ride on a day of your choice</p>',
    },
    picture: 'swings',
    options: [
      { label: { da: 'Turpas', en: 'Ride pass' }, adult: 'tour-pass' },
      { label: { da: 'Med turfotos', en: 'With photos' }, adult: 'tour-pass-photo' },
    ],
    text: {
      da: [
        'Har du allerede entré eller et årskort, så mangler du kun turpasset. Det gælder fra den første tur, og til vi lukker den dag.',
        'Med turfotos får du også alle billederne fra kameraerne undervejs.',
        `Har du allerede et armbånd? ${wristbandScanner('Scan det, og køb turfotos til')}.`,
      ],
      en: [
        'If you already have a ticket or a season card, the ride pass is all you need. It starts with your first ride and ends when we close that day.',
        'With photos you also get every picture that the cameras take on the way.',
        `Already have a wristband? ${wristbandScanner('Scan it to add ride photos')}.`,
      ],
    },
    info: {
      da: ['Passet er personligt. Et armbånd, der er taget af, kan ikke bruges igen.'],
      en: ['The pass is personal. A band that has been taken off can’t be used again.'],
    },
  },
];

type LinkRow = {
  name: string;
  group: Both;
  title: Both;
  subtitle: Both;
  picture: string;
  /** The lowest price of its categories when left out. */
  price?: Both;
  categories?: readonly string[];
  /** Opens this address. */
  link?: string;
  /** Opens the season cards. */
  isSeasonCard?: boolean;
};

const ticketGroup = { da: 'Billetter', en: 'Tickets' };
const companyGroup = {
  da: 'Skoler, firmaer og andre store selskaber',
  en: 'Schools, companies and other large groups',
};
const cardGroup = { da: 'Årskort', en: 'Season cards' };

/** The rows on the first page of the shop. */
export const linkRows: readonly LinkRow[] = [
  {
    name: 'link-entrance',
    group: ticketGroup,
    title: { da: 'Entré', en: 'Entry' },
    subtitle: { da: 'En hel dag i parken', en: 'A whole day in the park' },
    picture: 'gate',
    categories: ['day-ticket', 'all-in', 'family-ticket', 'birthday-ticket'],
  },
  {
    name: 'link-evening',
    group: ticketGroup,
    title: { da: 'Aften', en: 'Evening' },
    subtitle: { da: 'Lanterner og musik', en: 'Lanterns and music' },
    picture: 'lanterns',
    categories: ['evening-ticket'],
  },
  {
    name: 'link-tour-pass',
    group: ticketGroup,
    title: { da: 'Turpas', en: 'Ride pass' },
    subtitle: { da: 'Alle ture, hele dagen', en: 'Every ride, all day' },
    picture: 'swings',
    categories: ['tour-pass'],
  },
  {
    name: 'link-season-card',
    group: cardGroup,
    title: { da: 'Årskort', en: 'Season card' },
    subtitle: { da: 'Kom igen i morgen', en: 'Come back tomorrow' },
    picture: 'season-card',
    price: { da: '25 kr./md.', en: 'DKK 25/mo.' },
    isSeasonCard: true,
  },
  {
    name: 'link-groups',
    group: companyGroup,
    title: { da: 'Grupper', en: 'Groups' },
    subtitle: { da: 'Fra 20 personer, også med mad', en: 'From 20 people, with food if you like' },
    picture: 'bandstand',
    price: { da: '120 kr.', en: 'DKK 120' },
    link: '/pages/groups',
  },
];

type CarouselRow = {
  name: string;
  title: Both;
  picture: string;
  /** The product that its tile or its page sells. */
  product: string;
  /** Opens the ticket of this ride. Without a ride the tile opens its own page. */
  ride?: string;
  text?: Both;
  info?: Both;
};

/** The carousel below those rows. */
export const carouselRows: readonly CarouselRow[] = [
  {
    name: 'carousel-night-falcon',
    title: { da: 'En tur med Natfalken', en: 'One ride on the Night Falcon' },
    picture: 'coaster-night',
    product: 'ticket-night-falcon',
    ride: 'night-falcon',
  },
  {
    name: 'carousel-cocoa',
    title: { da: 'Kakao og vaffel', en: 'Hot chocolate and a waffle' },
    picture: 'chocolate',
    product: 'cocoa-and-waffle',
    text: {
      da: '<p>Varm kakao med flødeskum og en nybagt vaffel i Chokoladehuset. Betal nu, og gå uden om køen.</p>',
      en: '<p>Hot chocolate with whipped cream and a fresh waffle at the Chocolate House. Pay now and walk past the queue.</p>',
    },
    info: {
      da: '<p>Chokoladehuset har åbent fra klokken 10 til 22.</p>',
      en: '<p>The Chocolate House is open from 10 am to 10 pm.</p>',
    },
  },
  {
    name: 'carousel-star-wheel',
    title: { da: 'En tur i Stjernehjulet', en: 'One ride on the Star Wheel' },
    picture: 'ferris-wheel-night',
    product: 'ticket-star-wheel',
    ride: 'star-wheel',
  },
];
