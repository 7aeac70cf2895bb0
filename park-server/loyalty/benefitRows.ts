import type { ZulBenefitWire } from '../../src/features/zul/benefits/loyaltyWire';
import type { Both } from '../parkTypes';

/** The categories by which members can filter benefits. */
export const categories = {
  food: { da: 'Spis', en: 'Eat' },
  rides: { da: 'Prøv', en: 'Ride' },
  shops: { da: 'Køb', en: 'Shop' },
  shows: { da: 'Oplev', en: 'Watch' },
} satisfies Record<string, Both>;

export type BenefitRow = {
  name: string;
  /** The list of the benefit. Those in `nextLevel` open after more visits. */
  list: 'fulgo' | 'personal' | 'campaign' | 'nextLevel';
  category: keyof typeof categories;
  title: Both;
  subtitle: Both;
  text: Both;
  picture: string;
  voucher: NonNullable<ZulBenefitWire['BenefitVoucherType']>;
  /** The code of the voucher, if it is the same for all members. */
  code?: string;
  /** A number of uses, or unlimited. */
  uses: number | 'unlimited';
  /** A whole month (0 is this month), or days from today without the last one. */
  on: { month: number } | { days: readonly [number, number] };
  /** The ride or place of the benefit. */
  place?: { name: string; title: Both };
  /** The first status, if it is not "available". */
  status?: 'restricted' | 'usedfully';
  locked?: Both;
  isGold?: boolean;
  activate?: Both;
  /** Where the benefit can be used, if there are several places. */
  features?: readonly { headline: string; title: Both; tagline?: Both; picture: string }[];
};

const place = (name: string, da: string, en = da) => ({ name, title: { da, en } });

export const benefitRows: readonly BenefitRow[] = [
  {
    name: 'cocoa',
    list: 'fulgo',
    category: 'food',
    title: { da: 'Varm kakao', en: 'Hot chocolate' },
    subtitle: { da: 'Vi giver', en: 'It’s on us' },
    text: {
      da: '<p>Hent en kop i Chokoladehuset. Flødeskummet er med, og det er meningen, at det skal sidde på næsen.</p>',
      en: '<p>Pick up a cup at the Chocolate House. It comes with whipped cream, which belongs on your nose.</p>',
    },
    picture: 'chocolate',
    voucher: 'qrcode',
    uses: 1,
    on: { month: 0 },
    place: place('chokoladehuset', 'Chokoladehuset', 'The Chocolate House'),
  },
  {
    name: 'another-round',
    list: 'fulgo',
    category: 'rides',
    title: { da: 'Én tur til', en: 'One more round' },
    subtitle: { da: 'På Månekarrusellen', en: 'On the Moon Carousel' },
    text: {
      da: '<p>Bliv siddende, når musikken stopper. Vis skærmen til personalet, så kører I igen.</p>',
      en: '<p>Stay in the saddle when the music stops. Show our staff the screen, and off you go again.</p>',
    },
    picture: 'carousel',
    voucher: 'none',
    uses: 'unlimited',
    on: { month: 0 },
    place: place('moon-carousel', 'Månekarrusellen', 'The Moon Carousel'),
  },
  {
    name: 'almonds',
    list: 'fulgo',
    category: 'food',
    title: { da: 'Brændte mandler', en: 'Roasted almonds' },
    subtitle: { da: 'En pose til hver', en: 'A bag each' },
    text: {
      da: '<p>Hent dem varme i boden ved indgangen.</p>',
      en: '<p>Get them warm from the stall by the entrance.</p>',
    },
    picture: 'sweets',
    voucher: 'qrcode',
    uses: 1,
    on: { month: 1 },
    place: place('almonds', 'Boden ved indgangen', 'The stall by the entrance'),
    locked: { da: 'Næste måned', en: 'Next month' },
  },
  {
    name: 'coffee',
    list: 'fulgo',
    category: 'food',
    title: { da: 'Fri påfyldning af kaffe', en: 'Free coffee refills' },
    subtitle: { da: 'Så længe koppen holder', en: 'For as long as the cup lasts' },
    text: {
      da: '<p>Køb én kop hos Konditori Rosen, og vis personalet skærmen, hver gang den er tom.</p>',
      en: '<p>Buy one cup at Rosen Patisserie and show our staff the screen whenever it’s empty.</p>',
    },
    picture: 'coffee',
    voucher: 'none',
    uses: 'unlimited',
    on: { month: 1 },
    place: place('konditori-rosen', 'Konditori Rosen', 'Rosen Patisserie'),
    locked: { da: 'Næste måned', en: 'Next month' },
  },

  {
    name: 'fish',
    list: 'personal',
    category: 'food',
    title: { da: '20 % på Fiskekajen', en: '20% off at the Fish Quay' },
    subtitle: { da: 'På alt, der står på tavlen', en: 'On everything on the board' },
    text: {
      da: '<p>Bestil, vis koden, og betal mindre. Det gælder hele bordet, også dem uden Zul.</p>',
      en: '<p>Order, show the code and pay less. It counts for the whole table, with or without Zul.</p>',
    },
    picture: 'fish-and-chips',
    voucher: 'qrcode',
    uses: 1,
    on: { days: [-30, 45] },
    place: place('fiskekajen', 'Fiskekajen', 'The Fish Quay'),
  },
  {
    name: 'front-of-the-queue',
    list: 'personal',
    category: 'rides',
    title: { da: 'Forrest i køen', en: 'Front of the queue' },
    subtitle: { da: 'Til Natfalken', en: 'At the Night Falcon' },
    text: {
      da: '<p>Gå op ad den korte trappe til venstre, og vis personalet skærmen. De næste to pladser er jeres.</p>',
      en: '<p>Take the short stairs on the left and show our staff the screen. The next two seats are yours.</p>',
    },
    picture: 'coaster',
    voucher: 'none',
    uses: 1,
    on: { days: [-30, 60] },
    place: place('night-falcon', 'Natfalken', 'The Night Falcon'),
    activate: { da: 'Spring køen over', en: 'Skip the queue' },
  },
  {
    name: 'park-shop',
    list: 'personal',
    category: 'shops',
    title: { da: '10 % i Parkbutikken', en: '10% off in the Park Shop' },
    subtitle: { da: 'Hver gang', en: 'Every time' },
    text: {
      da: '<p>Sig koden ved kassen. Den virker også på regnslag, når det er for sent.</p>',
      en: '<p>Tell them the code at the till. It also works on rain capes when it’s too late.</p>',
    },
    picture: 'shop',
    voucher: 'text',
    code: 'LYGTE10',
    uses: 'unlimited',
    on: { days: [-60, 90] },
    place: place('park-shop', 'Parkbutikken', 'The Park Shop'),
    features: [
      {
        headline: '10%',
        title: { da: 'Parkbutikken', en: 'The Park Shop' },
        tagline: { da: 'Også på udsalg', en: 'Also in the sale' },
        picture: 'shop',
      },
      {
        headline: '10%',
        title: { da: 'Lygtemageren', en: 'The Lantern Maker' },
        picture: 'lantern-shop',
      },
    ],
  },
  {
    name: 'best-seats',
    list: 'personal',
    category: 'shows',
    title: { da: 'De bedste pladser', en: 'The best seats' },
    subtitle: { da: 'Til fredagens koncert', en: 'For Friday’s concert' },
    text: {
      da: '<p>Vælg jeres pladser, en dag før alle andre kan.</p>',
      en: '<p>Choose your seats a day before everybody else.</p>',
    },
    picture: 'concert',
    voucher: 'hiddenurl',
    code: '/pages/seats',
    uses: 'unlimited',
    on: { days: [-10, 20] },
    place: place('lake-stage', 'Søscenen', 'The Lake Stage'),
  },
  {
    name: 'ducks',
    list: 'personal',
    category: 'rides',
    title: { da: 'Tre ænder til børnene', en: 'Three ducks for the children' },
    subtitle: { da: 'I Andedammen', en: 'At the Duck Pond' },
    text: {
      da: '<p>Alle ænder har noget under maven. Nu er der tre at kigge under.</p>',
      en: '<p>Every duck has something under its belly. Now there are three to look under.</p>',
    },
    picture: 'duck-pond',
    voucher: 'qrcode',
    uses: 1,
    on: { days: [-20, 3] },
    place: place('duck-pond', 'Andedammen', 'The Duck Pond'),
  },
  {
    name: 'bumper-cars',
    list: 'personal',
    category: 'rides',
    title: { da: 'Fire ture i radiobilerne', en: 'Four goes on the bumper cars' },
    subtitle: { da: 'På én dag eller på fire', en: 'In one day or in four' },
    text: {
      da: '<p>Vis personalet skærmen før hver tur. Du bestemmer selv, hvem der sidder ved rattet.</p>',
      en: '<p>Show our staff the screen before each go. You decide who takes the wheel.</p>',
    },
    picture: 'bumper-car',
    voucher: 'none',
    uses: 4,
    on: { days: [-15, 75] },
    place: place('bumper-cars', 'Radiobilerne', 'The Bumper Cars'),
  },
  {
    name: 'early-morning',
    list: 'personal',
    category: 'rides',
    title: { da: 'Parken for jer selv', en: 'The park to yourselves' },
    subtitle: { da: 'En time før alle andre', en: 'An hour before everybody else' },
    text: {
      da: '<p>Kom klokken 9 på lørdag. Karrusellen kører, kaffen er lavet, og der er ingen kø.</p>',
      en: '<p>Come at 9 on Saturday. The carousel runs, the coffee is ready and there’s no queue.</p>',
    },
    picture: 'gate',
    voucher: 'qrcode',
    uses: 1,
    on: { days: [-5, 40] },
    place: place('main-gate', 'Hovedindgangen', 'Main Entrance'),
    status: 'restricted',
    isGold: true,
  },
  {
    name: 'popcorn',
    list: 'personal',
    category: 'food',
    title: { da: 'Popcorn til to', en: 'Popcorn for two' },
    subtitle: { da: 'Ved Søscenen', en: 'By the Lake Stage' },
    text: {
      da: '<p>Salte eller med karamel. Eller én af hver.</p>',
      en: '<p>Salted or with caramel. Or one of each.</p>',
    },
    picture: 'popcorn',
    voucher: 'qrcode',
    uses: 1,
    on: { days: [-40, 30] },
    place: place('popcorn', 'Boden ved Søscenen', 'The stall by the Lake Stage'),
    status: 'usedfully',
  },

  {
    name: 'swan-boat',
    list: 'campaign',
    category: 'rides',
    title: { da: 'Sejl i svanebåd', en: 'Sail in a swan' },
    subtitle: { da: 'En svanebåd for fire', en: 'A swan boat for four' },
    text: {
      da: '<p>Tag hinanden med ud mellem åkander og papirlygter.</p>',
      en: '<p>Drift out among water lilies and paper lanterns.</p>',
    },
    picture: 'swan-boat',
    voucher: 'qrcode',
    uses: 1,
    on: { days: [-3, 14] },
    place: place('swan-boats', 'Svanebådene', 'The Swan Boats'),
  },
  {
    name: 'cake',
    list: 'campaign',
    category: 'food',
    title: { da: 'Kage til alle', en: 'Cake for everybody' },
    subtitle: { da: 'Kage til hele bordet', en: 'Cake for the whole table' },
    text: {
      da: '<p>Op til seks stykker, og I vælger selv hvilke.</p>',
      en: '<p>Up to six slices, and you choose which.</p>',
    },
    picture: 'cake',
    voucher: 'qrcode',
    uses: 1,
    on: { days: [-3, 14] },
    place: place('konditori-rosen', 'Konditori Rosen', 'Rosen Patisserie'),
  },

  {
    name: 'behind-the-scenes',
    list: 'nextLevel',
    category: 'shows',
    title: { da: 'Bag kulisserne', en: 'Behind the scenes' },
    subtitle: { da: 'Med parkens teknikere', en: 'With the park’s engineers' },
    text: {
      da: '<p>Se, hvor rutsjebanerne sover, og hvem der skifter 110.000 pærer.</p>',
      en: '<p>See where the coasters sleep and who changes 110,000 light bulbs.</p>',
    },
    picture: 'coaster-night',
    voucher: 'qrcode',
    uses: 1,
    on: { days: [-30, 120] },
    status: 'restricted',
  },
  {
    name: 'fireworks',
    list: 'nextLevel',
    category: 'shows',
    title: { da: 'Fyrværkeri fra broen', en: 'Fireworks from the pier' },
    subtitle: { da: 'Med tæpper og te', en: 'With blankets and tea' },
    text: {
      da: '<p>Den bedste udsigt i parken, og der er kun plads til tyve.</p>',
      en: '<p>The best view in the park, with room for twenty.</p>',
    },
    picture: 'fireworks',
    voucher: 'qrcode',
    uses: 1,
    on: { days: [-30, 120] },
    status: 'restricted',
  },
  {
    name: 'park-train',
    list: 'nextLevel',
    category: 'rides',
    title: { da: 'Fri kørsel med Parktoget', en: 'Free rides on the Park Train' },
    subtitle: { da: 'Hele sæsonen', en: 'All season' },
    text: {
      da: '<p>Vis konduktøren skærmen, og stig på. Hunde og bamser kører også gratis.</p>',
      en: '<p>Show the conductor the screen and hop on. Dogs and teddy bears ride free too.</p>',
    },
    picture: 'park-train',
    voucher: 'none',
    uses: 'unlimited',
    on: { days: [-30, 120] },
    place: place('park-train', 'Parktoget', 'The Park Train'),
    status: 'restricted',
  },
];
