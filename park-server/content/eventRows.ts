import type { Both } from '../parkTypes';

import type { PageRow } from './page';
import type { Spot } from './placement';

/** Shows at one time of day. Days are relative to today, so there are always shows. */
export type Showing = {
  from: string;
  to: string;
  first?: number;
  last?: number;
  /** Only on these weekdays (0 is Sunday), and always today. */
  onDays?: readonly number[];
  /** For one long show: the number of days until its end. `Infinity` for a show without an end. */
  lasts?: number;
  comment?: Both;
};

export type EventRow = PageRow & {
  /** The name of a location. */
  stage: string;
  /** A place in the town where the event begins. */
  start?: { title: Both; at: Spot };
  showings: readonly Showing[];
  actors?: string;
  /** Lowest and highest, in kroner. */
  price?: readonly [number, number];
};

const daily = (from: string, to: string): Showing => ({ from, to, last: 20 });

const everyHour = (minute: number, length: number) =>
  Array.from({ length: 12 }, (_, index) => 10 + index).map((hour) =>
    daily(`${hour}.${minute}`, `${hour}.${minute + length}`),
  );

export const eventRows: readonly EventRow[] = [
  {
    name: 'event-parade',
    title: { da: 'Morgenparaden', en: 'The Morning Parade' },
    lead: {
      da: 'Gardens trommer, seks heste og en tuba, der næsten kan følge med.',
      en: 'The guard’s drums, six horses and a tuba that almost keeps up.',
    },
    text: {
      da: ['Paraden går fra hovedindgangen til søen. Børn må marchere med bagerst.'],
      en: ['The parade walks from the main entrance to the lake. Children may march at the back.'],
    },
    pictures: ['parade'],
    stage: 'main-gate',
    showings: [daily('11.00', '11.30')],
  },
  {
    name: 'event-magician',
    title: { da: 'Tryllekunstneren i gaden', en: 'The Street Magician' },
    lead: {
      da: 'Hold øje med hans hænder. Det hjælper ikke.',
      en: 'Watch his hands. It will not help.',
    },
    text: {
      da: ['Korttricks, tørklæder og en due, der er bedre end ham. Tyve minutter, hver time.'],
      en: ['Cards, scarves and a dove who is better than he is. Twenty minutes, every hour.'],
    },
    pictures: ['magician'],
    stage: 'bandstand',
    actors: 'Magnus Vind',
    showings: everyHour(30, 20),
  },
  {
    name: 'event-puppets',
    title: { da: 'Mester Jakel og krokodillen', en: 'Mr Punch and the Crocodile' },
    lead: {
      da: 'Råb, når du ser den!',
      en: 'Shout when you see it!',
    },
    text: {
      da: ['Dukketeater for alle, der kan sidde stille i tyve minutter, og for deres forældre.'],
      en: ['Puppets for everyone who can sit still for twenty minutes, and for their parents.'],
    },
    pictures: ['puppets'],
    stage: 'lantern-theatre',
    showings: [daily('12.30', '12.50'), daily('14.00', '14.20'), daily('16.00', '16.20')],
  },
  {
    name: 'event-swans',
    title: { da: 'Svanerne får frokost', en: 'Lunch for the Swans' },
    lead: {
      da: 'Gartneren fortæller, og svanerne afbryder.',
      en: 'The gardener talks and the swans interrupt.',
    },
    text: {
      da: ['Mød op på Vandtrappen. Vi har korn med til alle.'],
      en: ['Meet us at the Water Stairs. We bring grain for everybody.'],
    },
    pictures: ['swans'],
    stage: 'water-stairs',
    showings: [daily('13.00', '13.20')],
  },
  {
    name: 'event-orchestra',
    title: { da: 'Parkorkestret spiller', en: 'The Park Orchestra' },
    lead: {
      da: 'Valse, marcher og en melodi, du kan synge med på.',
      en: 'Waltzes, marches and one tune you can sing along to.',
    },
    text: {
      da: ['Atten musikere i Musikpavillonen. Medbring et tæppe, eller lej en liggestol.'],
      en: ['Eighteen musicians in the Bandstand. Bring a blanket or rent a deck chair.'],
    },
    pictures: ['orchestra'],
    stage: 'bandstand',
    showings: [daily('15.00', '15.45'), daily('17.00', '17.45')],
  },
  {
    name: 'event-disco',
    title: { da: 'Børnedisko på plænen', en: 'Children’s Disco on the Lawn' },
    lead: {
      da: 'Sæbebobler, fire numre og ingen voksne på gulvet.',
      en: 'Bubbles, four songs and no grown-ups on the floor.',
    },
    text: {
      da: ['Værten hedder Bo og kan alle trinene. Det kan du også om lidt.'],
      en: ['Your host is called Bo and knows all the steps. So will you in a moment.'],
    },
    pictures: ['disco'],
    stage: 'lake-stage',
    showings: [{ ...daily('17.30', '18.15'), onDays: [5, 6, 0] }],
  },
  {
    name: 'event-acrobats',
    title: { da: 'Luftens søstre', en: 'Sisters of the Air' },
    lead: {
      da: 'Akrobatik ti meter over søen.',
      en: 'Acrobatics ten metres above the lake.',
    },
    text: {
      da: [
        'Fem søstre, to trapezer og én trommeslager. Sæt jer til venstre, hvis I vil undgå vand.',
      ],
      en: ['Five sisters, two trapezes and one drummer. Sit on the left if you want to stay dry.'],
    },
    pictures: ['acrobats'],
    stage: 'lake-stage',
    showings: [daily('18.30', '19.15')],
  },
  {
    name: 'event-concert',
    title: { da: 'Aftenkoncert på søen', en: 'Evening Concert on the Lake' },
    lead: {
      da: 'Nye stemmer og gamle sange under lanternerne.',
      en: 'New voices and old songs beneath the lanterns.',
    },
    text: {
      da: [
        'Kom i god tid; pladserne tæt på vandet går først.',
        'Koncerten spilles i al slags vejr. Regnslag kan købes i Parkbutikken.',
      ],
      en: [
        'Come early; the seats by the water go first.',
        'The concert takes place in any weather. Rain capes are sold in the Park Shop.',
      ],
    },
    pictures: ['concert'],
    stage: 'lake-stage',
    actors: 'Ida Holm og Byens Brassorkester',
    showings: [{ from: '20.00', to: '22.00', last: 27, onDays: [5] }],
  },
  {
    name: 'event-fireworks',
    title: { da: 'Fyrværkeri', en: 'Fireworks' },
    lead: {
      da: 'Syv minutter med guld på himlen.',
      en: 'Seven minutes of gold in the sky.',
    },
    text: {
      da: ['Det ses bedst fra Vandtrappen. Høreværn til små ører udleveres i Informationen.'],
      en: ['Best seen from the Water Stairs. Information lends ear defenders for small ears.'],
    },
    pictures: ['fireworks'],
    stage: 'water-stairs',
    showings: [{ from: '22.15', to: '22.25', last: 27, onDays: [6] }],
  },
  {
    name: 'event-midnight-jazz',
    title: { da: 'Midnatsjazz', en: 'Midnight Jazz' },
    lead: {
      da: 'Én kvartet, tyve borde og ingen hast hjem.',
      en: 'One quartet, twenty tables and no hurry home.',
    },
    text: {
      da: ['Døren er åben til den sidste solo. Parken lukker jer ud ad hovedindgangen.'],
      en: ['The door stays open until the last solo. We let you out by the main entrance.'],
    },
    pictures: ['jazz'],
    stage: 'lantern-theatre',
    actors: 'Kvartetten Nordlys',
    price: [120, 120],
    showings: [{ from: '23.30', to: '24.45', first: -1, last: 27, onDays: [4, 5, 6] }],
  },
  {
    name: 'event-thousand-lanterns',
    title: { da: 'Tusind lanterner', en: 'A Thousand Lanterns' },
    lead: {
      da: 'En lysende udstilling hele vejen rundt om søen.',
      en: 'A glowing exhibition all the way round the lake.',
    },
    text: {
      da: ['Børn fra hele egnen har malet hver sin lygte. Lysene er tændt dag og nat.'],
      en: ['Children from all around have painted a lantern each. The lights burn day and night.'],
    },
    pictures: ['lanterns'],
    stage: 'water-stairs',
    showings: [{ from: '10.00', to: '22.00', first: -3, lasts: 12 }],
  },
  {
    name: 'event-flower-market',
    title: { da: 'Blomstermarked', en: 'Flower Market' },
    lead: {
      da: 'Løg, stauder og gode råd fra gartnerne.',
      en: 'Bulbs, perennials and advice from the gardeners.',
    },
    text: {
      da: ['To dage i Rosenhaven. Tag en kurv med.'],
      en: ['Two days in the Rose Garden. Bring a basket.'],
    },
    pictures: ['garden'],
    stage: 'rose-garden',
    showings: [{ from: '10.00', to: '17.00', first: 2, lasts: 1 }],
  },
  {
    name: 'event-lamp-collection',
    title: { da: 'Lygternes historie', en: 'A History of Lanterns' },
    lead: {
      da: 'Tre hundrede lamper, fra tran til strøm.',
      en: 'Three hundred lamps, from whale oil to electricity.',
    },
    text: {
      da: ['Vægterens samling får endelig sit eget rum i Lanterneteatret, og den bliver.'],
      en: ['The watchman’s collection finally gets its own room in the Lantern Theatre, for good.'],
    },
    pictures: ['lantern-shop'],
    stage: 'lantern-theatre',
    showings: [{ from: '10.00', to: '22.00', first: 6, lasts: Infinity }],
  },
  {
    name: 'event-choir',
    title: { da: 'Sangen går gennem byen', en: 'A Song through the Town' },
    lead: {
      da: 'Et kor, to hundrede lygter og en gåtur.',
      en: 'One choir, two hundred lanterns and a walk.',
    },
    text: {
      da: ['Koret synger den første halvdel i kirken og den anden på Søscenen. Følg med lygterne.'],
      en: ['The choir sings the first half in the church and the second at the Lake Stage.'],
    },
    pictures: ['lantern-street'],
    start: { title: { da: 'Sankt Nikolaj Kirke', en: 'St Nicholas Church' }, at: [60, -420] },
    stage: 'lake-stage',
    actors: 'Sankt Nikolaj Kirkes Kor',
    price: [140, 140],
    showings: [{ from: '19.30', to: '21.30', first: 3 }],
  },
  {
    name: 'event-night-walk',
    title: { da: 'Nattevandring med vægteren', en: 'Night Walk with the Watchman' },
    lead: {
      da: 'Parken efter lukketid, med én lygte til hele holdet.',
      en: 'The park after hours, with one lantern for the whole group.',
    },
    text: {
      da: ['Turen varer halvanden time og slutter med varm kakao i Chokoladehuset.'],
      en: ['The walk takes an hour and a half and ends with hot chocolate in the Chocolate House.'],
    },
    pictures: ['night-walk'],
    stage: 'main-gate',
    price: [95, 145],
    showings: [{ from: '22.45', to: '24.15', first: 1, last: 27, onDays: [3, 6] }],
  },
  {
    name: 'event-ballet',
    title: { da: 'Svanen og lygtetænderen', en: 'The Swan and the Lamplighter' },
    lead: {
      da: 'En ballet i to akter om at finde hjem.',
      en: 'A ballet in two acts about finding the way home.',
    },
    text: {
      da: [
        'Koreografien er ny, musikken er spillet ind af Parkorkestret, og svanen er ægte i ét minut.',
      ],
      en: [
        'The steps are new, the music is by the Park Orchestra, and for one minute the swan is real.',
      ],
    },
    pictures: ['ballet'],
    stage: 'concert-hall',
    actors: 'Koncertsalens Ballet',
    price: [185, 420],
    showings: [
      { from: '19.30', to: '21.45', first: 4, last: 12 },
      { from: '14.00', to: '16.15', first: 5, last: 12, onDays: [6, 0] },
    ],
  },
  {
    name: 'event-chamber-music',
    title: { da: 'Kammermusik i Koncertsalen', en: 'Chamber Music in the Concert Hall' },
    lead: {
      da: 'Strygere, klaver og en pause med kransekage.',
      en: 'Strings, piano and an interval with almond cake.',
    },
    text: {
      da: ['Unge solister fra konservatoriet spiller deres første rigtige koncert.'],
      en: ['Young soloists from the academy play their first real concert.'],
    },
    pictures: ['chamber-music'],
    stage: 'concert-hall',
    price: [150, 280],
    showings: [{ from: '19.30', to: '21.15', first: 15, last: 17 }],
  },
  {
    name: 'event-dance',
    title: { da: 'Dans under lygterne', en: 'Dancing under the Lanterns' },
    lead: {
      da: 'Lær trinene klokken syv, brug dem til klokken ti.',
      en: 'Learn the steps at seven and use them until ten.',
    },
    text: {
      da: ['Ingen forkundskaber. Kom alene, så finder vi en partner.'],
      en: ['No experience needed. Come alone and we will find you a partner.'],
    },
    pictures: ['dance'],
    stage: 'bandstand',
    showings: [{ from: '19.00', to: '22.00', first: 1, last: 27, onDays: [3] }],
  },
];
