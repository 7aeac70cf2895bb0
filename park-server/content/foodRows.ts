import type { foodKinds, kitchens } from './keywords';
import type { Hours } from './openingPeriods';
import type { PageRow } from './page';

export type FoodRow = PageRow &
  Hours & {
    kind: keyof typeof foodKinds;
    kitchens: readonly (keyof typeof kitchens)[];
    price: 'low' | 'middle' | 'high';
    phone: string;
    website?: string;
    /** Tables are booked in the app. */
    bookable?: boolean;
    /** Tables outside are booked separately, so that the same time can be free twice. */
    hasTerrace?: boolean;
    /** The page of a restaurant that takes bookings itself. */
    ownBooking?: string;
  };

export const foodRows: readonly FoodRow[] = [
  {
    name: 'lanternen',
    title: { da: 'Brasserie Lanternen', en: 'Brasserie Lanternen' },
    lead: {
      da: 'Østers, steak frites og udsigt til karrusellen.',
      en: 'Oysters, steak frites and a view of the carousel.',
    },
    text: {
      da: [
        'Køkkenet er fransk, tjenerne er hurtige, og kobbergryderne er fra husets åbning i 1924.',
        'Om fredagen spiller en harmonika, der selv kan finde ud af, hvornår den skal holde op.',
      ],
      en: [
        'The kitchen is French, the waiters are quick and the copper pans date from 1924.',
        'On Fridays there is an accordion that knows when to stop.',
      ],
    },
    pictures: ['oysters', 'restaurant-evening'],
    at: [-58, -58],
    kind: 'restaurant',
    kitchens: ['french', 'gourmet'],
    price: 'high',
    hours: '11.30-22.30',
    phone: '55 50 10 01',
    bookable: true,
  },
  {
    name: 'aakanden',
    title: { da: 'Restaurant Åkanden', en: 'Restaurant Åkanden' },
    lead: {
      da: 'Syv retter fra have, eng og fjord, serveret på broen.',
      en: 'Seven courses from garden, meadow and fjord, served on the pier.',
    },
    text: {
      da: [
        'Menuen skifter med haven bag huset. Sig til i god tid, hvis I er vegetarer; så bliver den bedre endnu.',
      ],
      en: [
        'The menu follows the garden behind the house. Tell us early if you are vegetarian; it only gets better.',
      ],
    },
    pictures: ['fine-dining', 'lake'],
    at: [52, 34],
    kind: 'restaurant',
    kitchens: ['danish', 'gourmet'],
    price: 'high',
    hours: '17.00-23.00',
    phone: '55 50 10 02',
    bookable: true,
  },
  {
    name: 'gyldne-hjort',
    title: { da: 'Den Gyldne Hjort', en: 'The Golden Hart' },
    lead: {
      da: 'Flæskesteg, brunede kartofler og en rigtig kakkelovn.',
      en: 'Roast pork, caramelised potatoes and a proper tiled stove.',
    },
    text: {
      da: [
        'Kroen serverer det, din mormor lavede om søndagen, og der er altid sovs til en gang til.',
      ],
      en: ['The inn serves what your grandmother made on Sundays, and there is always more gravy.'],
    },
    pictures: ['roast', 'restaurant-evening'],
    at: [-84, 74],
    kind: 'restaurant',
    kitchens: ['danish'],
    price: 'middle',
    hours: '12.00-15.00',
    dinnerHours: '17.30-22.00',
    phone: '55 50 10 03',
    bookable: true,
  },
  {
    name: 'smoerrebroed',
    title: { da: 'Smørrebrødshaven', en: 'The Open Sandwich Garden' },
    lead: {
      da: 'Fjorten slags på rugbrød, under æbletræerne.',
      en: 'Fourteen kinds on rye bread, under the apple trees.',
    },
    text: {
      da: ['Bestil tre, og del dem. Æg og rejer er det, vi løber tør for først.'],
      en: ['Order three and share them. Egg and shrimp is what we run out of first.'],
    },
    pictures: ['open-sandwich'],
    at: [-28, -84],
    kind: 'restaurant',
    kitchens: ['danish'],
    price: 'middle',
    hours: '11.00-18.00',
    phone: '55 50 10 04',
    bookable: true,
  },
  {
    name: 'limone',
    title: { da: 'Trattoria Limone', en: 'Trattoria Limone' },
    lead: {
      da: 'Pizza fra en ovn, der aldrig når at blive kold.',
      en: 'Pizza from an oven that never gets to cool down.',
    },
    text: {
      da: [
        'Dejen hæver i to døgn, citronerne står i krukker ved døren, og børn må selv lægge fyld på.',
      ],
      en: [
        'The dough rests for two days, lemons grow by the door, and children add their own toppings.',
      ],
    },
    pictures: ['pizza'],
    at: [104, -34],
    kind: 'restaurant',
    kitchens: ['italian'],
    price: 'middle',
    hours: '11.00-22.00',
    phone: '55 50 10 05',
    website: '/tables/limone',
    bookable: true,
    hasTerrace: true,
  },
  {
    name: 'ginkgo',
    title: { da: 'Nudelbaren Ginkgo', en: 'Ginkgo Noodle Bar' },
    lead: {
      da: 'Dampende skåle, trukne nudler og frisk koriander.',
      en: 'Steaming bowls, pulled noodles and fresh coriander.',
    },
    text: {
      da: ['Suppen koger fra klokken fem om morgenen. Stærk, stærkere eller spørg kokken.'],
      en: ['The broth is on from five in the morning. Hot, hotter, or ask the chef.'],
    },
    pictures: ['noodles'],
    at: [118, 28],
    kind: 'restaurant',
    kitchens: ['asian'],
    price: 'middle',
    hours: '11.30-21.30',
    phone: '55 50 10 06',
    ownBooking: '/tables/ginkgo',
  },
  {
    name: 'kirsebaer',
    title: { da: 'Kirsebærhaven', en: 'The Cherry Garden' },
    lead: {
      da: 'Sushi og grøn te under de lyserøde grene.',
      en: 'Sushi and green tea beneath pink branches.',
    },
    text: {
      da: [
        'Ti siddepladser ved disken og et lille tehus i haven. Fisken kommer hver morgen klokken ni.',
      ],
      en: [
        'Ten seats at the counter and a small tea house in the garden. The fish arrives at nine each morning.',
      ],
    },
    pictures: ['sushi'],
    at: [92, 66],
    kind: 'restaurant',
    kitchens: ['asian', 'gourmet'],
    price: 'high',
    hours: '12.00-21.30',
    phone: '55 50 10 07',
    bookable: true,
  },
  {
    name: 'grillhytten',
    title: { da: 'Grillhytten', en: 'The Grill Hut' },
    lead: {
      da: 'Burgere over trækul og sprøde fritter i spand.',
      en: 'Burgers over charcoal and crisp fries by the bucket.',
    },
    text: {
      da: ['Bøfferne hakkes samme dag, og briochebollen kommer fra bageren ved indgangen.'],
      en: ['The beef is ground the same day, and the brioche comes from the baker by the gate.'],
    },
    pictures: ['burger'],
    at: [142, -44],
    kind: 'restaurant',
    kitchens: ['international'],
    price: 'middle',
    hours: '11.00-22.30',
    phone: '55 50 10 08',
  },
  {
    name: 'fiskekajen',
    title: { da: 'Fiskekajen', en: 'The Fish Quay' },
    lead: {
      da: 'Friske filetter, remoulade og måger med gode manerer.',
      en: 'Fresh fillets, remoulade and well-behaved gulls.',
    },
    text: {
      da: ['Spis ved vandet. Vi pakker gerne ind, hvis I vil med den næste svanebåd.'],
      en: ['Eat by the water. We are happy to wrap it if you want to catch the next swan boat.'],
    },
    pictures: ['fish-and-chips', 'lake'],
    at: [30, -18],
    kind: 'restaurant',
    kitchens: ['danish', 'international'],
    price: 'low',
    hours: '11.00-21.00',
    phone: '55 50 10 09',
  },
  {
    name: 'farol',
    title: { da: 'Tapas Farol', en: 'Tapas Farol' },
    lead: {
      da: 'Små tallerkener, stor terrasse.',
      en: 'Small plates, large terrace.',
    },
    text: {
      da: ['Seks retter til to, valgt af køkkenet. Hold plads til churros med varm chokolade.'],
      en: ['Six dishes for two, chosen by the kitchen. Save room for churros with hot chocolate.'],
    },
    pictures: ['tapas'],
    at: [74, 92],
    kind: 'restaurant',
    kitchens: ['international'],
    price: 'middle',
    hours: '15.00-23.00',
    phone: '55 50 10 10',
    bookable: true,
  },
  {
    name: 'eventyrkoekkenet',
    title: { da: 'Eventyrkøkkenet', en: 'The Fairy Tale Kitchen' },
    lead: {
      da: 'Buffet i børnehøjde og høje stole til dem, der har brug for det.',
      en: 'A buffet at children’s height, and high chairs for whoever needs one.',
    },
    text: {
      da: [
        'Frikadeller, pasta og gulerodsstave. Der er malebøger på bordet og babymad i køkkenet.',
      ],
      en: [
        'Meatballs, pasta and carrot sticks, with colouring books on the table and baby food in the kitchen.',
      ],
    },
    pictures: ['childrens-plate'],
    at: [-134, -8],
    kind: 'restaurant',
    kitchens: ['danish', 'international'],
    price: 'low',
    hours: '10.30-19.00',
    phone: '55 50 10 11',
    bookable: true,
  },
  {
    name: 'pandekagehuset',
    title: { da: 'Pandekagehuset', en: 'The Pancake House' },
    lead: {
      da: 'Tynde som papir, med hjemmelavet jordbærsyltetøj.',
      en: 'Thin as paper, with home-made strawberry jam.',
    },
    text: {
      da: ['Fem pander i gang på én gang. Prøv den med æble, kanel og et bjerg af flødeskum.'],
      en: ['Five pans going at once. Try the one with apple, cinnamon and a mountain of cream.'],
    },
    pictures: ['pancakes'],
    at: [-92, 8],
    kind: 'cafe',
    kitchens: ['danish'],
    price: 'low',
    hours: '10.00-20.00',
    phone: '55 50 10 12',
  },
  {
    name: 'vaffelbageriet',
    title: { da: 'Vaffelbageriet', en: 'The Waffle Bakery' },
    lead: {
      da: 'Følg duften. Alle andre gør det.',
      en: 'Follow the smell. Everyone else does.',
    },
    text: {
      da: ['Isvafler bagt, mens I venter, med tre kugler og en flødebolle på toppen.'],
      en: ['Cones baked while you wait, with three scoops and a chocolate puff on top.'],
    },
    pictures: ['ice-cream'],
    at: [6, -62],
    kind: 'cafe',
    kitchens: ['danish'],
    price: 'low',
    hours: '10.00-22.30',
    phone: '55 50 10 13',
  },
  {
    name: 'klokken-ni',
    title: { da: 'Kaffebaren Klokken Ni', en: 'Nine O’Clock Coffee' },
    lead: {
      da: 'Den første kop i parken, og kardemommesnurrer til.',
      en: 'The first cup in the park, with cardamom buns.',
    },
    text: {
      da: ['Åbner en time før alt andet. Bønnerne ristes bag døren med det lille vindue.'],
      en: [
        'Opens an hour before everything else. The beans are roasted behind the door with the little window.',
      ],
    },
    pictures: ['coffee'],
    at: [-16, -128],
    kind: 'cafe',
    kitchens: ['danish'],
    price: 'low',
    hours: '09.00-18.00',
    phone: '55 50 10 14',
  },
  {
    name: 'chokoladehuset',
    title: { da: 'Chokoladehuset', en: 'The Chocolate House' },
    lead: {
      da: 'Varm kakao med et låg af flødeskum.',
      en: 'Hot chocolate with a lid of whipped cream.',
    },
    text: {
      da: [
        'Fyldte chokolader laves bag ruden hver formiddag. Der er smagsprøver til dem, der spørger pænt.',
      ],
      en: ['Filled chocolates are made behind the window every morning. Ask nicely for a taste.'],
    },
    pictures: ['chocolate'],
    at: [-46, -104],
    kind: 'cafe',
    kitchens: ['french'],
    price: 'low',
    hours: '10.00-22.00',
    phone: '55 50 10 15',
  },
  {
    name: 'konditori-rosen',
    title: { da: 'Konditori Rosen', en: 'Rosen Patisserie' },
    lead: {
      da: 'Lagkage i seks etager og marcipanroser på toppen.',
      en: 'Layer cake in six storeys with marzipan roses on top.',
    },
    text: {
      da: ['Fødselarer får lys i kagen og en sang, de ikke kan slippe for.'],
      en: ['Birthday guests get a candle and a song they cannot escape.'],
    },
    pictures: ['cake'],
    at: [-36, 58],
    kind: 'cafe',
    kitchens: ['danish', 'french'],
    price: 'low',
    hours: '10.00-19.00',
    phone: '55 50 10 16',
  },
  {
    name: 'poelsevognen',
    title: { da: 'Hr. Madsens Pølser', en: 'Mr Madsen’s Hot Dogs' },
    lead: {
      da: 'En ristet med det hele. Hr. Madsen husker, hvad du fik sidst.',
      en: 'One with everything. Mr Madsen remembers what you had last time.',
    },
    text: {
      da: ['Ristede løg, syltede agurker og et råd om, hvilken kø der er kortest.'],
      en: ['Fried onions, pickles and advice on which queue is shortest.'],
    },
    pictures: ['hot-dog'],
    at: [66, -44],
    kind: 'cafe',
    kitchens: ['danish'],
    price: 'low',
    hours: '10.00-23.00',
    phone: '55 50 10 17',
  },
  {
    name: 'oelhaven',
    title: { da: 'Ølhaven', en: 'The Beer Garden' },
    lead: {
      da: 'Lange borde, lave lamper og øl fra parkens eget bryghus.',
      en: 'Long tables, low lamps and beer from our own brewhouse.',
    },
    text: {
      da: ['Tolv haner, to uden alkohol og pretzler på størrelse med et rat.'],
      en: ['Twelve taps, two without alcohol, and pretzels the size of a steering wheel.'],
    },
    pictures: ['beer'],
    at: [108, 112],
    kind: 'bar',
    kitchens: ['international'],
    price: 'low',
    hours: '12.00-23.30',
    phone: '55 50 10 18',
  },
  {
    name: 'druen',
    title: { da: 'Vinbaren Druen', en: 'Druen Wine Bar' },
    lead: {
      da: 'Fyrre vine på glas og ost fra egnen.',
      en: 'Forty wines by the glass and local cheese.',
    },
    text: {
      da: ['Fortæl, hvad I plejer at drikke, så skænker vi noget andet, som I også kan lide.'],
      en: ['Tell us what you usually drink, and we will pour something else you will like.'],
    },
    pictures: ['wine'],
    at: [8, 66],
    kind: 'bar',
    kitchens: ['french', 'italian'],
    price: 'middle',
    hours: '15.00-23.30',
    phone: '55 50 10 19',
    bookable: true,
  },
  {
    name: 'maanebaren',
    title: { da: 'Månebaren', en: 'The Moon Bar' },
    lead: {
      da: 'Cocktails på taget, når lygterne er tændt.',
      en: 'Cocktails on the roof once the lanterns are lit.',
    },
    text: {
      da: ['Husets egen hedder Natfalk og smager af hyld, gin og en anelse mod.'],
      en: [
        'The house drink is called Night Falcon and tastes of elderflower, gin and a little courage.',
      ],
    },
    pictures: ['cocktail'],
    at: [-4, 128],
    kind: 'bar',
    kitchens: ['international'],
    price: 'middle',
    hours: '17.00-00.30',
    phone: '55 50 10 20',
  },
];
