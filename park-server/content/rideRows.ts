import type { Both } from '../parkTypes';

import { contentId } from './contentId';
import type { PageRow } from './page';

/** A link to the page of another ride. */
const ride = (name: string, title: string) => `<a href="app:3|${contentId(name)}">${title}</a>`;

export type RideRow = PageRow & {
  kind: 'kids' | 'family' | 'wild' | 'game';
  /** The minimum age in years and height in centimetres, if there is one. */
  age?: number;
  height?: number;
  /** Children of this height can ride with an adult. */
  heightWithAdult?: number;
  /** Kroner. */
  price: number;
  /** Zero to five stars. */
  action: number;
  pace: number;
  opened: number;
  minutes: number;
  /** Kilometres an hour, and metres. */
  speed?: number;
  tallness?: number;
  /** One sentence about its past. */
  story?: Both;
  health?: boolean;
  wheelChair?: boolean;
  /** Tickets are used by a swipe on the visitor's phone. */
  hasNoScanner?: boolean;
  /** Opening hours, if they differ from those of the park. */
  hours?: string;
  /** The hours from three days ahead on. */
  nextHours?: string;
};

export const rideRows: readonly RideRow[] = [
  {
    name: 'night-falcon',
    title: { da: 'Natfalken', en: 'The Night Falcon' },
    lead: {
      da: 'Parkens højeste rutsjebane styrter gennem trækronerne.',
      en: 'The tallest coaster in the park dives through the treetops.',
    },
    text: {
      da: [
        'Toget klatrer i ro op over lanternerne, standser et sekund og slipper så taget.',
        'Tre loop, to skruer og et dyk under søens overflade. Sæt briller og kasketter i skabet ved indgangen.',
        `Ikke høj nok endnu? Så øv dig på ${ride('timber-worm', 'Tømmerormen')}.`,
      ],
      en: [
        'The train climbs calmly above the lanterns, rests for a second and lets go.',
        'Three loops, two corkscrews and a dive below the lake. Leave glasses and caps in the locker by the entrance.',
        `Not tall enough yet? Practise on ${ride('timber-worm', 'the Timber Worm')}.`,
      ],
    },
    pictures: ['coaster', 'coaster-night'],
    at: [128, 92],
    kind: 'wild',
    age: 10,
    height: 140,
    price: 90,
    action: 5,
    pace: 5,
    opened: 2019,
    minutes: 2,
    speed: 88,
    tallness: 34,
    health: true,
  },
  {
    name: 'timber-worm',
    title: { da: 'Tømmerormen', en: 'The Timber Worm' },
    lead: {
      da: 'En knirkende klassiker af træ, bygget af skibstømrere.',
      en: 'A creaking classic of wood, built by shipwrights.',
    },
    text: {
      da: [
        'Bremsemanden sidder med i midten af toget og bestemmer selv, hvor stærkt det skal gå i svingene.',
        'Banen males hver vinter, og hvert bræt er skiftet mindst én gang siden åbningen.',
      ],
      en: [
        'The brakeman rides in the middle of the train and decides how fast to take the bends.',
        'The track is painted every winter, and each board has been replaced at least once.',
      ],
    },
    pictures: ['wooden-coaster', 'wooden-coaster-night'],
    at: [64, 128],
    kind: 'family',
    age: 6,
    height: 110,
    heightWithAdult: 100,
    price: 60,
    action: 4,
    pace: 4,
    opened: 1934,
    minutes: 3,
    speed: 58,
    tallness: 18,
    story: {
      da: 'Bygget af skibstømrere, der manglede arbejde om vinteren',
      en: 'Built by shipwrights who had no work in winter',
    },
    health: true,
  },
  {
    name: 'moon-carousel',
    title: { da: 'Månekarrusellen', en: 'The Moon Carousel' },
    lead: {
      da: 'Tredive håndskårne heste og én meget stædig and.',
      en: 'Thirty carved horses and one very stubborn duck.',
    },
    text: {
      da: [
        'Orgelet spiller stadig fra hulkort, og hestene har hvert sit navn under sadlen.',
        'Der er en vogn til dem, der hellere vil sidde stille.',
      ],
      en: [
        'The organ still plays from punched cards, and every horse has its name under the saddle.',
        'There is a coach for those who would rather sit still.',
      ],
    },
    pictures: ['carousel', 'carousel-night'],
    at: [-44, -38],
    kind: 'kids',
    price: 30,
    action: 1,
    pace: 1,
    opened: 1911,
    minutes: 4,
    wheelChair: true,
  },
  {
    name: 'star-wheel',
    title: { da: 'Stjernehjulet', en: 'The Star Wheel' },
    lead: {
      da: 'Se hele parken tænde sine lygter fra 40 meters højde.',
      en: 'Watch the whole park light its lanterns from 40 metres up.',
    },
    text: {
      da: [
        'Fireogtyve lukkede gondoler med plads til fire. Turen er smukkest en halv time efter solnedgang.',
      ],
      en: [
        'Twenty-four closed gondolas for four. The ride is at its best half an hour after sunset.',
      ],
    },
    pictures: ['ferris-wheel', 'ferris-wheel-night'],
    at: [-12, 104],
    kind: 'family',
    price: 45,
    action: 1,
    pace: 1,
    opened: 1958,
    minutes: 8,
    tallness: 40,
    wheelChair: true,
  },
  {
    name: 'swan-boats',
    title: { da: 'Svanebådene', en: 'The Swan Boats' },
    lead: {
      da: 'Træd en tur mellem åkander og papirlygter.',
      en: 'Pedal among water lilies and paper lanterns.',
    },
    text: {
      da: [
        'Tyve minutter på søen i jeres eget tempo. Redningsveste i alle størrelser ligger på broen.',
      ],
      en: [
        'Twenty minutes on the lake at your own pace. Life jackets in all sizes wait on the pier.',
      ],
    },
    pictures: ['swan-boat', 'lake'],
    at: [22, 18],
    kind: 'family',
    price: 50,
    action: 1,
    pace: 1,
    opened: 1926,
    minutes: 20,
    hours: '11.00-21.00',
    hasNoScanner: true,
  },
  {
    name: 'thunder-tower',
    title: { da: 'Tordentårnet', en: 'The Thunder Tower' },
    lead: {
      da: 'Først udsigt. Så ingenting under fødderne.',
      en: 'First a view. Then nothing under your feet.',
    },
    text: {
      da: ['Du bliver trukket 55 meter op og ved aldrig, om det er dette lyn, der udløser faldet.'],
      en: ['You are lifted 55 metres and never know which flash of lightning will drop you.'],
    },
    pictures: ['drop-tower'],
    at: [156, 44],
    kind: 'wild',
    age: 10,
    height: 132,
    price: 75,
    action: 5,
    pace: 5,
    opened: 2008,
    minutes: 2,
    speed: 90,
    tallness: 55,
    health: true,
  },
  {
    name: 'lantern-swings',
    title: { da: 'Lanternegyngerne', en: 'The Lantern Swings' },
    lead: {
      da: 'Flyv ud over blomsterbedene med benene fri.',
      en: 'Fly out over the flower beds with your legs free.',
    },
    text: {
      da: [
        'Kæderne er lange, farten er blid, og om aftenen lyser hver stol med sin egen lanterne.',
      ],
      en: ['Long chains, a gentle speed, and after dark a lantern on every seat.'],
    },
    pictures: ['swings'],
    at: [72, -24],
    kind: 'family',
    age: 6,
    height: 115,
    price: 45,
    action: 3,
    pace: 3,
    opened: 1972,
    minutes: 3,
    tallness: 14,
  },
  {
    name: 'falls',
    title: { da: 'Fossen', en: 'The Falls' },
    lead: {
      da: 'Træstammen er tør, når I sætter jer. Det er I ikke bagefter.',
      en: 'The log is dry when you sit down. You will not be when you get up.',
    },
    text: {
      da: ['Gennem skoven, forbi bæverne og ned ad 16 meter vand. De forreste bliver vådest.'],
      en: [
        'Through the woods, past the beavers and down 16 metres of water. The front row gets wettest.',
      ],
    },
    pictures: ['log-flume'],
    at: [-118, 96],
    kind: 'family',
    age: 6,
    height: 105,
    price: 60,
    action: 4,
    pace: 3,
    opened: 1989,
    minutes: 5,
    speed: 52,
    tallness: 16,
  },
  {
    name: 'vintage-cars',
    title: { da: 'Veteranbilerne', en: 'The Vintage Cars' },
    lead: {
      da: 'Første køretur for dem, der ikke kan nå pedalerne endnu.',
      en: 'A first drive for those who cannot reach the pedals yet.',
    },
    text: {
      da: [
        'Små biler med rigtige horn kører gennem byens gade. Rattet drejer, skinnen holder retningen.',
      ],
      en: [
        'Little cars with real horns roll down the village street. You steer, the rail keeps you safe.',
      ],
    },
    pictures: ['vintage-car'],
    at: [-132, 14],
    kind: 'kids',
    price: 30,
    action: 1,
    pace: 1,
    opened: 1961,
    minutes: 4,
  },
  {
    name: 'bumper-cars',
    title: { da: 'Radiobilerne', en: 'The Bumper Cars' },
    lead: { da: 'Undskyld på forhånd.', en: 'Apologies in advance.' },
    text: {
      da: [
        'Tredive biler på et gulv af stål. Alle må køre, så længe de holder begge hænder på rattet.',
      ],
      en: [
        'Thirty cars on a floor of steel. Everyone may drive who keeps both hands on the wheel.',
      ],
    },
    pictures: ['bumper-car'],
    at: [96, -62],
    kind: 'family',
    age: 8,
    height: 120,
    price: 45,
    action: 3,
    pace: 2,
    opened: 1951,
    minutes: 4,
    health: true,
  },
  {
    name: 'haunted-inn',
    title: { da: 'Spøgelseskroen', en: 'The Haunted Inn' },
    lead: {
      da: 'Værten har ventet på gæster siden 1782.',
      en: 'The landlord has been waiting for guests since 1782.',
    },
    text: {
      da: [
        'En langsom tur gennem køkken, kælder og gæstestue. Kroen er mørk, og noget rører måske ved dit hår.',
      ],
      en: [
        'A slow ride through kitchen, cellar and parlour. It is dark, and something may touch your hair.',
      ],
    },
    pictures: ['haunted-house'],
    at: [-66, 132],
    kind: 'family',
    age: 8,
    price: 60,
    action: 3,
    pace: 1,
    opened: 1978,
    minutes: 6,
    hours: '17.00-23.00',
  },
  {
    name: 'balloon-journey',
    title: { da: 'Ballonrejsen', en: 'The Balloon Journey' },
    lead: {
      da: 'Jorden rundt på fire minutter i en kurv til fire.',
      en: 'Around the world in four minutes, in a basket for four.',
    },
    text: {
      da: ['Ballonerne stiger stille op over søen og drejer en gang rundt, før de daler igen.'],
      en: ['The balloons rise quietly above the lake and turn once before they sink again.'],
    },
    pictures: ['balloon'],
    at: [-96, -22],
    kind: 'kids',
    price: 45,
    action: 1,
    pace: 1,
    opened: 1994,
    minutes: 4,
    tallness: 12,
    wheelChair: true,
  },
  {
    name: 'ladybird',
    title: { da: 'Mariehønen', en: 'The Ladybird' },
    lead: {
      da: 'Den allerførste rutsjebane. Man må gerne holde mor i hånden.',
      en: 'The very first coaster. Holding hands is allowed.',
    },
    text: {
      da: ['Tre runder gennem bladene, og toget vinker selv, når det kommer hjem.'],
      en: ['Three laps through the leaves, and the train waves when it comes home.'],
    },
    pictures: ['ladybird'],
    at: [-148, 52],
    kind: 'kids',
    age: 3,
    height: 95,
    price: 30,
    action: 2,
    pace: 2,
    opened: 2003,
    minutes: 2,
    speed: 24,
    tallness: 4,
  },
  {
    name: 'dragon-ship',
    title: { da: 'Drageskibet', en: 'The Dragon Ship' },
    lead: {
      da: 'Sæt jer bagest, hvis maven kan lide det.',
      en: 'Sit at the very back if your stomach likes it.',
    },
    text: {
      da: ['Skibet gynger højere og højere, til dragehovedet kigger ind over hegnet til naboen.'],
      en: ['The ship swings higher and higher until the dragon looks over the neighbour’s fence.'],
    },
    pictures: ['dragon-ship'],
    at: [118, -8],
    kind: 'wild',
    age: 8,
    height: 120,
    price: 60,
    action: 4,
    pace: 3,
    opened: 1986,
    minutes: 3,
    tallness: 15,
    health: true,
  },
  {
    name: 'teacups',
    title: { da: 'Tekopperne', en: 'The Teacups' },
    lead: {
      da: 'Du bestemmer selv, hvor rundtosset du vil være.',
      en: 'You decide how dizzy you want to be.',
    },
    text: {
      da: [
        'Drej på midten, så drejer koppen. Blomsterne på siden er håndmalet på et værksted i parken.',
      ],
      en: [
        'Turn the table and the cup turns too. The flowers are painted by hand in our own workshop.',
      ],
    },
    pictures: ['teacups'],
    at: [-72, 34],
    kind: 'kids',
    price: 30,
    action: 2,
    pace: 2,
    opened: 1966,
    minutes: 3,
  },
  {
    name: 'wisp-mine',
    title: { da: 'Lygtemændenes mine', en: 'The Wisps’ Mine' },
    lead: {
      da: 'Følg lysene, men ikke helt til enden.',
      en: 'Follow the lights, though not to the very end.',
    },
    text: {
      da: [
        'Minetoget kører gennem grotter af krystal, hvor lygtemændene gemmer det guld, de har fundet.',
      ],
      en: [
        'The mine train rolls through crystal caves where the wisps hide the gold they have found.',
      ],
    },
    pictures: ['mine-train'],
    at: [-28, 142],
    kind: 'family',
    age: 4,
    height: 100,
    price: 60,
    action: 3,
    pace: 3,
    opened: 2012,
    minutes: 5,
    speed: 32,
  },
  {
    name: 'mirror-maze',
    title: { da: 'Spejllabyrinten', en: 'The Mirror Maze' },
    lead: {
      da: 'Hils pænt på alle dem, der ligner dig.',
      en: 'Be polite to everyone who looks like you.',
    },
    text: {
      da: ['124 spejle og én udgang. Rekorden er 48 sekunder, og den er sat af en hund.'],
      en: ['124 mirrors and one way out. The record is 48 seconds and was set by a dog.'],
    },
    pictures: ['mirror-maze'],
    at: [44, -72],
    kind: 'family',
    price: 30,
    action: 1,
    pace: 0,
    opened: 1948,
    minutes: 10,
    wheelChair: true,
  },
  {
    name: 'frog-hop',
    title: { da: 'Frøhoppet', en: 'The Frog Hop' },
    lead: {
      da: 'Op, op, op – og ned i tre hop.',
      en: 'Up, up, up – and down in three hops.',
    },
    text: {
      da: ['Et lille tårn til dem, der øver sig på det store.'],
      en: ['A little tower for those who are practising for the big one.'],
    },
    pictures: ['frog-hop'],
    at: [-156, -18],
    kind: 'kids',
    age: 4,
    height: 95,
    price: 30,
    action: 2,
    pace: 2,
    opened: 2005,
    minutes: 2,
    tallness: 6,
  },
  {
    name: 'comet',
    title: { da: 'Kometen', en: 'The Comet' },
    lead: {
      da: 'Fire arme, otte vogne og ingen fornemmelse af op og ned.',
      en: 'Four arms, eight cars and no idea which way is up.',
    },
    text: {
      da: ['Kometen drejer om tre akser på én gang. Spis helst bagefter.'],
      en: ['The Comet spins around three axes at once. Better to eat afterwards.'],
    },
    pictures: ['comet'],
    at: [168, -2],
    kind: 'wild',
    age: 10,
    height: 140,
    price: 75,
    action: 5,
    pace: 4,
    opened: 2026,
    minutes: 3,
    tallness: 22,
    health: true,
  },
  {
    name: 'giant-swing',
    title: { da: 'Kæmpependulet', en: 'The Giant Pendulum' },
    lead: {
      da: 'Et ur, der går lidt for stærkt.',
      en: 'A clock that runs a little too fast.',
    },
    text: {
      da: [
        'Pendulet svinger, til det står lodret på hovedet – og tænker sig om, før det falder tilbage.',
      ],
      en: [
        'The pendulum swings until it stands on its head – and thinks about it before it falls.',
      ],
    },
    pictures: ['pendulum'],
    at: [142, 128],
    kind: 'wild',
    age: 12,
    height: 140,
    price: 90,
    action: 5,
    pace: 5,
    opened: 2022,
    minutes: 2,
    speed: 95,
    tallness: 36,
    health: true,
  },
  {
    name: 'butterflies',
    title: { da: 'Sommerfuglene', en: 'The Butterflies' },
    lead: {
      da: 'Vingerne slår, når I træder i pedalerne.',
      en: 'The wings beat when you pedal.',
    },
    text: {
      da: [
        'Hver sommerfugl har plads til en voksen og et barn, og den flyver kun så højt, som I selv vil.',
      ],
      en: [
        'Each butterfly carries one grown-up and one child, and flies only as high as you like.',
      ],
    },
    pictures: ['butterfly'],
    at: [-112, 44],
    kind: 'kids',
    age: 2,
    price: 30,
    action: 1,
    pace: 1,
    opened: 1998,
    minutes: 3,
    tallness: 5,
  },
  {
    name: 'octopus',
    title: { da: 'Blækspruttens dans', en: 'The Octopus Dance' },
    lead: {
      da: 'Otte arme, og ingen af dem kan takten.',
      en: 'Eight arms, and none of them keeps time.',
    },
    text: {
      da: ['Vognene løftes og sænkes, mens blæksprutten drejer. Ingen to ture er ens.'],
      en: ['The cars rise and fall while the octopus turns. No two rides are the same.'],
    },
    pictures: ['octopus'],
    at: [86, 38],
    kind: 'family',
    age: 6,
    height: 110,
    price: 45,
    action: 3,
    pace: 3,
    opened: 1981,
    minutes: 3,
  },
  {
    name: 'park-train',
    title: { da: 'Parktoget', en: 'The Park Train' },
    lead: {
      da: 'Hele vejen rundt på tolv minutter, med fløjt.',
      en: 'All the way round in twelve minutes, whistle included.',
    },
    text: {
      da: [
        'Lokomotivet hedder Ingeborg og har kørt siden 1948. Stå af ved søen, skoven eller indgangen.',
      ],
      en: [
        'The engine is called Ingeborg and has run since 1948. Get off at the lake, the woods or the gate.',
      ],
    },
    pictures: ['park-train'],
    at: [10, -96],
    kind: 'family',
    price: 30,
    action: 0,
    pace: 1,
    opened: 1948,
    minutes: 12,
    wheelChair: true,
    hours: '10.30-20.00',
    nextHours: '10.30-18.00',
  },
  {
    name: 'owl-tower',
    title: { da: 'Uglereden', en: 'The Owl’s Nest' },
    lead: {
      da: 'Klatr op gennem egetræet, og se, hvem der bor i toppen.',
      en: 'Climb through the oak and see who lives at the top.',
    },
    text: {
      da: ['Hængebroer, rutsjebaner og et udkigstårn. Her er der ingen kø, kun børn.'],
      en: ['Rope bridges, slides and a lookout. There is no queue here, only children.'],
    },
    pictures: ['owl-tree'],
    at: [-144, 122],
    kind: 'kids',
    price: 0,
    action: 1,
    pace: 0,
    opened: 2014,
    minutes: 30,
  },
  {
    name: 'star-gazer',
    title: { da: 'Stjernekiggeren', en: 'The Stargazer' },
    lead: {
      da: 'Læn jer tilbage. Loftet er væk om lidt.',
      en: 'Lean back. The ceiling is about to leave.',
    },
    text: {
      da: ['En rejse gennem mælkevejen i parkens gamle observatorium, med stole, der følger med.'],
      en: [
        'A journey through the Milky Way in the park’s old observatory, in seats that come along.',
      ],
    },
    pictures: ['observatory'],
    at: [34, 152],
    kind: 'family',
    age: 5,
    price: 45,
    action: 2,
    pace: 1,
    opened: 2017,
    minutes: 14,
    wheelChair: true,
  },
  {
    name: 'ring-toss',
    title: { da: 'Ringspillet', en: 'Ring Toss' },
    lead: {
      da: 'Tre ringe, én flaske, ingen undskyldninger.',
      en: 'Three rings, one bottle, no excuses.',
    },
    text: {
      da: ['Ram halsen på en flaske, og vælg en bamse fra øverste hylde.'],
      en: ['Hit the neck of a bottle and choose a bear from the top shelf.'],
    },
    pictures: ['ring-toss'],
    at: [54, -104],
    kind: 'game',
    price: 40,
    action: 1,
    pace: 1,
    opened: 1929,
    minutes: 2,
    wheelChair: true,
  },
  {
    name: 'shooting-gallery',
    title: { da: 'Skydebanen', en: 'The Shooting Gallery' },
    lead: { da: 'Skyd med kork efter ænder af blik.', en: 'Corks against ducks of tin.' },
    text: {
      da: ['Fem skud. Ænderne har svømmet den samme vej siden 1937, så det burde være nemt.'],
      en: ['Five shots. The ducks have swum the same way since 1937, so it ought to be easy.'],
    },
    pictures: ['shooting-gallery'],
    at: [78, -96],
    kind: 'game',
    age: 8,
    price: 50,
    action: 1,
    pace: 2,
    opened: 1937,
    minutes: 3,
    wheelChair: true,
  },
  {
    name: 'lucky-wheel',
    title: { da: 'Lykkehjulet', en: 'The Lucky Wheel' },
    lead: {
      da: 'Chokolade til hver tiende, spænding til alle.',
      en: 'Chocolate for one in ten, suspense for all.',
    },
    text: {
      da: ['Vælg et nummer, og lyt til hjulet. Gevinsterne kommer fra parkens eget chokoladehus.'],
      en: ['Pick a number and listen to the wheel. The prizes come from our own chocolate house.'],
    },
    pictures: ['lucky-wheel'],
    at: [32, -118],
    kind: 'game',
    age: 18,
    price: 20,
    action: 1,
    pace: 1,
    opened: 1922,
    minutes: 1,
    wheelChair: true,
  },
  {
    name: 'duck-pond',
    title: { da: 'Andedammen', en: 'The Duck Pond' },
    lead: {
      da: 'Alle ænder har noget under maven.',
      en: 'Every duck hides something under its belly.',
    },
    text: {
      da: ['Fisk en and, og få gevinst hver gang. Mindste fisker til dato: elleve måneder.'],
      en: ['Catch a duck and win every time. Our youngest angler so far was eleven months old.'],
    },
    pictures: ['duck-pond'],
    at: [-124, -46],
    kind: 'game',
    price: 30,
    action: 0,
    pace: 0,
    opened: 1968,
    minutes: 3,
    wheelChair: true,
  },
];
