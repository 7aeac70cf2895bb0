import type { PassInfoWire, PassPriceInfoWire } from '../../src/features/passes/records/passWire';
import type { Both } from '../parkTypes';

import { contentId } from './contentId';
import type { Asked } from './dataLists';
import { page, pictureAddress } from './page';

type PassRow = {
  kind: string;
  /** The `KindType` in the app. */
  kindType: string;
  /** The background of its code, an `AppBarcodeImageType` in the app. */
  face: string;
  picture: string;
  title: Both;
  lead: Both;
  perks: Both<string[]>;
  price: number;
  /** Who may hold the card, in years. Without it: everybody. */
  ages?: { Minimum: number; Maximum: number };
};

/** The season cards, the cheapest first. The last two are not sold any more. */
const passRows: readonly PassRow[] = [
  {
    kind: 'JUN',
    kindType: 'VeloraCard',
    face: 'topPassBgGreen',
    picture: 'card-green',
    title: { da: 'Juniorkort', en: 'Junior Card' },
    lead: {
      da: 'Fri entré hele året for børn fra 3 til 11 år.',
      en: 'Free entry all year for children aged 3 to 11.',
    },
    perks: {
      da: ['Fri entré', 'En ballon på fødselsdagen'],
      en: ['Free entry', 'A balloon on the birthday'],
    },
    price: 249,
    ages: { Minimum: 3, Maximum: 11 },
  },
  {
    kind: 'VC',
    kindType: 'VeloraCard',
    face: 'topPassBgGreen',
    picture: 'card-green',
    title: { da: 'Velorakort', en: 'Velora Card' },
    lead: { da: 'Fri entré hele året.', en: 'Free entry all year.' },
    perks: {
      da: ['Fri entré', '10 % i butikkerne'],
      en: ['Free entry', '10% off in the shops'],
    },
    price: 399,
  },
  {
    kind: 'SC',
    kindType: 'SilverCard',
    face: 'topPassBgSilver',
    picture: 'card-silver',
    title: { da: 'Sølvkort', en: 'Silver Card' },
    lead: { da: 'Fri entré for dig og en ven.', en: 'Free entry for you and a friend.' },
    perks: {
      da: ['Fri entré for to', '10 % i butikker og restauranter', 'Medlemsaftener'],
      en: ['Free entry for two', '10% off in shops and restaurants', 'Members’ evenings'],
    },
    price: 649,
  },
  {
    kind: 'GC',
    kindType: 'GoldCard',
    face: 'topPassBgGold',
    picture: 'card-gold',
    title: { da: 'Guldkort', en: 'Gold Card' },
    lead: { da: 'Entré og alle ture, hele året.', en: 'Entry and every ride, all year.' },
    perks: {
      da: ['Fri entré', 'Frie ture', 'Egen kø', 'Turfotos'],
      en: ['Free entry', 'Free rides', 'A queue of your own', 'Ride photos'],
    },
    price: 1295,
  },
  {
    kind: 'KVR',
    kindType: 'VipCard',
    face: 'topPassBgBlackGold',
    picture: 'card-black',
    title: { da: 'Vennekort', en: 'Friends Card' },
    lead: { da: 'For dem, der hjælper parken.', en: 'For those who help the park.' },
    perks: {
      da: ['Fri entré', 'Rundvisning bag kulisserne hvert forår'],
      en: ['Free entry', 'A tour behind the scenes every spring'],
    },
    price: 1900,
  },
  {
    kind: 'SEN',
    kindType: 'VeloraCard',
    face: 'topPassBgGreen',
    picture: 'card-green',
    title: { da: 'Seniorkort', en: 'Senior Card' },
    lead: {
      da: 'Fri entré hele året, når du er fyldt 65.',
      en: 'Free entry all year when you are 65 or older.',
    },
    perks: {
      da: ['Fri entré', 'Kaffe i Pavillonen om formiddagen'],
      en: ['Free entry', 'Coffee in the Pavilion in the morning'],
    },
    price: 299,
    ages: { Minimum: 65, Maximum: 120 },
  },
  {
    kind: 'MDK',
    kindType: 'VeloraCard',
    face: 'topPassBgGreen',
    picture: 'card-green',
    title: { da: 'Månedskort', en: 'Monthly Card' },
    lead: { da: 'Fri entré, en måned ad gangen.', en: 'Free entry, one month at a time.' },
    perks: { da: ['Fri entré'], en: ['Free entry'] },
    price: 588,
  },
];

export const passRowOf = (kind: string | undefined) => passRows.find((row) => row.kind === kind);

export const passInfo = ({ language }: Asked): PassInfoWire[] =>
  passRows.map((row) => ({
    ...page(
      {
        name: `pass-${row.kind}`,
        title: row.title,
        lead: row.lead,
        text: { da: [row.lead.da], en: [row.lead.en] },
        pictures: [row.picture],
      },
      language,
    ),
    Hide: false,
    PassKind: row.kind,
    ProductAttributes: row.perks[language],
    Url: '',
    Picture: pictureAddress(row.picture),
  }));

export const passPriceInfo = (): PassPriceInfoWire[] =>
  passRows.map(({ kind, price }) => ({
    Id: contentId(`price-of-${kind}`),
    PassKind: kind,
    Price: `${price},00`,
  }));
