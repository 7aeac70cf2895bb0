import type { LocationWire } from '../../src/features/park/places/placeWire';
import type { Both } from '../parkTypes';

import type { Asked } from './dataLists';
import { placeKinds, services } from './keywords';
import { page, type PageRow } from './page';
import type { Spot } from './placement';

const kinds = { ...services, ...placeKinds };

type LocationRow = {
  name: string;
  kind: keyof typeof kinds;
  title: Both;
  lead: Both;
  picture: string;
  at: Spot;
};

const row = (
  kind: LocationRow['kind'],
  name: string,
  at: Spot,
  picture: string,
  da: [title: string, lead: string],
  en: [title: string, lead: string],
): LocationRow => ({
  name,
  kind,
  at,
  picture,
  title: { da: da[0], en: en[0] },
  lead: { da: da[1], en: en[1] },
});

/** "Toilets" and "By the lake, with …" become "Toilets by the lake". */
const namePlace = (what: string, lead: string) =>
  `${what} ${lead.charAt(0).toLowerCase()}${lead.slice(1).split(/[,.]/)[0]}`;

const toilet = (name: string, at: Spot, da: string, en: string) =>
  row(
    'toilet',
    `toilet-${name}`,
    at,
    'signpost',
    [namePlace('Toilet', da), da],
    [namePlace('Toilets', en), en],
  );

const cups = (name: string, at: Spot, da: string, en: string) =>
  row(
    'recycling',
    `cups-${name}`,
    at,
    'cups',
    [namePlace('Genbrugsbægre', da), 'Få panten tilbage her.'],
    [namePlace('Reusable cups', en), 'Get your deposit back here.'],
  );

/** All places except rides and restaurants. */
export const locationRows: readonly LocationRow[] = [
  row(
    'entry',
    'main-gate',
    [0, -156],
    'gate',
    ['Hovedindgangen', 'Ved stationen og busserne.'],
    ['Main Entrance', 'By the station and the buses.'],
  ),
  row(
    'entry',
    'lake-gate',
    [176, 18],
    'gate',
    ['Søporten', 'Ved parkeringspladsen. Lukker klokken 21.'],
    ['Lake Gate', 'By the car park. Closes at 9 pm.'],
  ),
  row(
    'entry',
    'wood-gate',
    [-172, 84],
    'gate',
    ['Skovporten', 'Med cykelparkering under tag.'],
    ['Wood Gate', 'With covered parking for bicycles.'],
  ),

  toilet(
    'gate',
    [-34, -148],
    'Ved hovedindgangen, med puslebord.',
    'By the main entrance, with baby changing.',
  ),
  toilet(
    'lake',
    [48, 4],
    'Ved søen, med handicaptoilet.',
    'By the lake, with an accessible toilet.',
  ),
  toilet('wood', [-102, 118], 'I skoven, bag Fossen.', 'In the woods, behind the Falls.'),
  toilet(
    'hill',
    [-138, 34],
    'Ved Børnebakken, i to højder.',
    'By Children’s Hill, in two heights.',
  ),
  toilet(
    'thrill',
    [148, 68],
    'Ved Tordentårnet, tæt på Natfalken.',
    'By the Thunder Tower, near the Night Falcon.',
  ),
  toilet(
    'stage',
    [-8, 44],
    'Under Søscenen, med puslebord.',
    'Below the Lake Stage, with baby changing.',
  ),

  row(
    'atm',
    'atm-gate',
    [18, -146],
    'lantern-street',
    ['Kontantautomat ved hovedindgangen', 'Også til udenlandske kort.'],
    ['Cash Machine by the main entrance', 'Takes foreign cards, too.'],
  ),
  row(
    'atm',
    'atm-games',
    [62, -112],
    'lantern-street',
    ['Kontantautomat ved spillene', 'Også til udenlandske kort.'],
    ['Cash Machine by the games', 'Takes foreign cards, too.'],
  ),
  row(
    'information',
    'information-gate',
    [-14, -142],
    'signpost',
    ['Information', 'Kort, kørestole og gode råd.'],
    ['Information', 'Maps, wheelchairs and good advice.'],
  ),
  row(
    'information',
    'information-lake',
    [12, -6],
    'signpost',
    ['Information ved søen', 'Her mødes dem, der er blevet væk fra hinanden.'],
    ['Lakeside Information', 'Where people who lost each other meet again.'],
  ),
  row(
    'tickets',
    'tickets-gate',
    [10, -164],
    'ticket-booth',
    ['Billetter', 'Entré, turpas og årskort.'],
    ['Tickets', 'Entry, ride passes and season cards.'],
  ),
  row(
    'tickets',
    'tickets-machines',
    [36, -30],
    'ticket-booth',
    ['Turbilletter', 'Automater med kort og mobilbetaling.'],
    ['Ride Tickets', 'Machines for cards and mobile payment.'],
  ),
  row(
    'luggage',
    'luggage',
    [-26, -162],
    'signpost',
    ['Bagage og hittegods', 'Skabe i tre størrelser. Hittegods gemmes i 30 dage.'],
    ['Luggage and Lost Property', 'Lockers in three sizes. Lost property is kept for 30 days.'],
  ),
  cups('gate', [26, -136], 'Ved udgangen.', 'By the exit.'),
  cups('lake', [40, 52], 'Ved Søscenen.', 'By the Lake Stage.'),
  cups('beer', [116, 98], 'Ved Ølhaven.', 'By the Beer Garden.'),

  row(
    'stage',
    'lake-stage',
    [-2, 32],
    'stage',
    ['Søscenen', 'Parkens store scene, halvt ude i vandet.'],
    ['The Lake Stage', 'The big stage, half of it out in the water.'],
  ),
  row(
    'stage',
    'lantern-theatre',
    [-62, -6],
    'theatre',
    ['Lanterneteatret', 'Et lille teater med røde sæder og rigtigt tæppe.'],
    ['The Lantern Theatre', 'A small theatre with red seats and a real curtain.'],
  ),
  row(
    'stage',
    'bandstand',
    [-20, -46],
    'bandstand',
    ['Musikpavillonen', 'Orkestret spiller hver dag klokken tre.'],
    ['The Bandstand', 'The orchestra plays every day at three.'],
  ),
  row(
    'stage',
    'concert-hall',
    [-104, -72],
    'concert-hall',
    ['Koncertsalen', 'Indendørs, med 900 pladser og plads til regnjakken.'],
    ['The Concert Hall', 'Indoors, with 900 seats and room for your raincoat.'],
  ),

  row(
    'retreat',
    'rose-garden',
    [-38, 22],
    'garden',
    ['Rosenhaven', 'Firs slags roser og elleve bænke.'],
    ['The Rose Garden', 'Eighty kinds of roses and eleven benches.'],
  ),
  row(
    'retreat',
    'water-stairs',
    [24, 48],
    'lake',
    ['Vandtrappen', 'Sæt jer på trinene, og kig på svanerne.'],
    ['The Water Stairs', 'Sit on the steps and watch the swans.'],
  ),
  row(
    'retreat',
    'old-oak',
    [-126, 138],
    'owl-tree',
    ['Den gamle eg', 'Plantet længe før parken.'],
    ['The Old Oak', 'Planted long before the park.'],
  ),

  row(
    'shop',
    'park-shop',
    [20, -128],
    'shop',
    ['Parkbutikken', 'Gaver, plakater og regnslag.'],
    ['The Park Shop', 'Gifts, posters and rain capes.'],
  ),
  row(
    'shop',
    'toy-shop',
    [-100, -8],
    'toy-shop',
    ['Legetøjsmageren', 'Trælegetøj, malet i vinduet.'],
    ['The Toymaker', 'Wooden toys, painted in the window.'],
  ),
  row(
    'shop',
    'lantern-shop',
    [-30, -66],
    'lantern-shop',
    ['Lygtemageren', 'Lanterner i glas og messing.'],
    ['The Lantern Maker', 'Lanterns in glass and brass.'],
  ),
  row(
    'shop',
    'photo-shop',
    [132, 78],
    'photo-shop',
    ['Turfotos', 'Dit ansigt i tredje loop.'],
    ['Ride Photos', 'Your face in the third loop.'],
  ),
  row(
    'shop',
    'flower-shop',
    [-46, 8],
    'garden',
    ['Blomsterboden', 'Buketter fra Rosenhaven.'],
    ['The Flower Shop', 'Bouquets from the Rose Garden.'],
  ),

  row(
    'sweets',
    'candy-floss',
    [44, -58],
    'candy-floss',
    ['Candyfloss', 'Større end hovedet på den, der spiser.'],
    ['Candy Floss', 'Larger than the head of whoever eats it.'],
  ),
  row(
    'sweets',
    'liquorice',
    [-60, -88],
    'sweets',
    ['Lakridskogeren', 'Salt, sød og meget salt.'],
    ['The Liquorice Boiler', 'Salty, sweet and very salty.'],
  ),
  row(
    'sweets',
    'soft-ice',
    [-116, 26],
    'ice-cream',
    ['Softice', 'Med krymmel, naturligvis.'],
    ['Soft Ice', 'With sprinkles, of course.'],
  ),
  row(
    'stall',
    'popcorn',
    [-6, 18],
    'popcorn',
    ['Popcorn', 'Ved Søscenen, salte eller med karamel.'],
    ['Popcorn', 'By the Lake Stage, salted or with caramel.'],
  ),
  row(
    'stall',
    'almonds',
    [0, -108],
    'sweets',
    ['Brændte mandler', 'Varme, hele året.'],
    ['Roasted Almonds', 'Warm, all year round.'],
  ),
  row(
    'stall',
    'fruit',
    [-82, 56],
    'garden',
    ['Frugtboden', 'Jordbær, æbler og kold saft.'],
    ['The Fruit Stall', 'Strawberries, apples and cold juice.'],
  ),
];

const noText = { da: [], en: [] };

/** They walk around, so they have neither a position nor a picture. */
const fiddlers: PageRow = {
  name: 'fiddlers',
  title: { da: 'Spillemændene', en: 'The Fiddlers' },
  lead: {
    da: 'Går rundt i parken hele dagen. Følg musikken.',
    en: 'They wander around the park all day. Follow the music.',
  },
  text: noText,
  pictures: [],
};

export const locations = ({ language }: Asked): LocationWire[] => [
  ...locationRows.map((location) => ({
    ...page({ ...location, text: noText, pictures: [location.picture] }, language, [
      kinds[location.kind].id,
    ]),
    Section: '',
  })),
  { ...page(fiddlers, language, [kinds.stage.id]), Section: '' },
];
