import type {
  CampaignWire,
  FrontpageDiamondWire,
  InAppExperienceWire,
  OpeningHoursWire,
} from '../../src/features/home/frontPage/frontPageWire';
import { dateText, parkDay } from '../parkTime';
import type { Both } from '../parkTypes';

import { contentId } from './contentId';
import type { Asked } from './dataLists';
import { pictureAddress } from './page';

type CampaignRow = {
  name: string;
  picture: string;
  hint: Both;
  title: Both;
  subtitle: Both;
  place?: Both;
  introduction: Both;
  text: Both;
  button: Both;
  link: string;
};

const campaignRows: readonly CampaignRow[] = [
  {
    name: 'campaign-lanterns',
    picture: 'lanterns',
    hint: { da: 'Lige nu', en: 'On now' },
    title: { da: 'Tusind lanterner', en: 'A Thousand Lanterns' },
    subtitle: { da: 'Gå en tur rundt om søen', en: 'Take a walk around the lake' },
    place: { da: 'Søen og Vandtrappen', en: 'The lake and the Water Stairs' },
    introduction: {
      da: '<p>Når solen går ned, tænder vi dem alle på én gang.</p>',
      en: '<p>When the sun goes down we light them all at once.</p>',
    },
    text: {
      da: '<p>Find lygten fra din egen skole, og følg lyset hele vejen rundt. Turen tager en halv time, længere med kakao.</p>',
      en: '<p>Find your own school’s lantern and follow the light all the way round. It takes half an hour, longer with hot chocolate.</p>',
    },
    button: { da: 'Se tiderne', en: 'See the times' },
    link: `app:0|${contentId('event-thousand-lanterns')}`,
  },
  {
    name: 'campaign-season-card',
    picture: 'season-card',
    hint: { da: 'Årskort', en: 'Season card' },
    title: { da: 'Kom igen i morgen', en: 'Come back tomorrow' },
    subtitle: {
      da: 'Et helt år fra 25 kr. om måneden',
      en: 'A whole year from DKK 25 a month',
    },
    introduction: {
      da: '<p>Årskortet har tjent sig selv ind ved tredje besøg.</p>',
      en: '<p>The season card pays for itself on your third visit.</p>',
    },
    text: {
      da: '<p>Fri entré hele året, rabat i butikkerne og en invitation til sæsonens første aften, før vi åbner for alle andre.</p>',
      en: '<p>Free entry all year, discounts in the shops and an invitation to the first evening of the season, before we open to everybody else.</p>',
    },
    button: { da: 'Køb årskort', en: 'Buy a season card' },
    link: 'app:600',
  },
  {
    name: 'campaign-table',
    picture: 'restaurant-evening',
    hint: { da: 'Sulten?', en: 'Hungry?' },
    title: { da: 'Et bord med udsigt', en: 'A table with a view' },
    subtitle: { da: 'Book i appen, og spring køen over', en: 'Book in the app and skip the queue' },
    introduction: {
      da: '<p>Tyve køkkener, fra pølser til syv retter.</p>',
      en: '<p>Twenty kitchens, from hot dogs to seven courses.</p>',
    },
    text: {
      da: '<p>Vælg antal og tidspunkt, så viser vi de steder, der har plads til jer i dag.</p>',
      en: '<p>Tell us how many and when, and we’ll show you who has room today.</p>',
    },
    button: { da: 'Find et bord', en: 'Find a table' },
    link: 'app:202',
  },
  {
    name: 'campaign-photos',
    picture: 'photo-shop',
    hint: { da: 'Turfotos', en: 'Ride photos' },
    title: { da: 'Så du sådan ud?', en: 'Did you look like that?' },
    subtitle: { da: 'Hent billedet fra Natfalken', en: 'Get your picture from the Night Falcon' },
    introduction: {
      da: '<p>Kameraet sidder i tredje loop, og det blinker aldrig.</p>',
      en: '<p>The camera sits in the third loop and never blinks.</p>',
    },
    text: {
      da: '<p>Scan koden ved udgangen, så ligger billedet i appen, før benene holder op med at ryste.</p>',
      en: '<p>Scan the code at the exit and the picture is in the app before your knees stop shaking.</p>',
    },
    button: { da: 'Scan et turfoto', en: 'Scan a ride photo' },
    link: 'app:650',
  },
  {
    name: 'campaign-birthday',
    picture: 'cake',
    hint: { da: 'Fødselsdag', en: 'Birthdays' },
    title: { da: 'Vi har kagen klar', en: 'The cake is ready' },
    subtitle: { da: 'Fejr den i Konditori Rosen', en: 'Celebrate at Rosen Patisserie' },
    place: { da: 'Konditori Rosen', en: 'Rosen Patisserie' },
    introduction: {
      da: '<p>Lagkage, flag og fri tur med Månekarrusellen til fødselaren.</p>',
      en: '<p>Layer cake, flags and a free ride on the Moon Carousel for the birthday child.</p>',
    },
    text: {
      da: '<p>Sig til dagen før, så dækker vi op til otte børn og to trætte voksne.</p>',
      en: '<p>Tell us the day before and we lay the table for eight children and two tired grown-ups.</p>',
    },
    button: { da: 'Se konditoriet', en: 'See the patisserie' },
    link: `app:2|${contentId('konditori-rosen')}`,
  },
];

export const campaigns = ({ language }: Asked): CampaignWire[] =>
  campaignRows.map((row, index) => ({
    Id: contentId(row.name),
    Hint: row.hint[language],
    Title: row.title[language],
    SubTitle: row.subtitle[language],
    Image: pictureAddress(row.picture),
    Link: row.link,
    IntroductionText: row.introduction[language],
    Location: row.place?.[language] ?? '',
    MainText: row.text[language],
    ButtonText: row.button[language],
    HideButton: false,
    SortOrder: (index + 1) * 10,
  }));

export const experiences = (asked: Asked): InAppExperienceWire[] => {
  const { language } = asked;
  const [intro] = campaigns(asked);
  const tile = (name: string, picture: string, icon: string, title: Both, Link: string) => ({
    Id: contentId(`experience-${name}`),
    Title: title[language],
    Image: pictureAddress(picture),
    Icon: `/media/icons/${icon}.png`,
    Link,
  });
  return [
    tile('photos', 'tile-photos', 'camera', { da: 'Turfotos', en: 'Ride photos' }, 'app:650'),
    {
      ...tile(
        'lanterns',
        'tile-lanterns',
        'lantern',
        { da: 'Lanterner', en: 'Lanterns' },
        intro?.Link ?? '',
      ),
      IntroScene: { ...intro, Id: contentId('experience-intro'), Link: '' },
    },
    tile('upgrade', 'tile-ride-pass', 'ticket', { da: 'Turpas', en: 'Ride pass' }, 'app:600'),
  ];
};

export const frontpageDiamonds = ({ language }: Asked): FrontpageDiamondWire[] => {
  const tile = (name: string, icon: string, title: Both, Link: string, news?: Both) => ({
    Id: contentId(`diamond-${name}`),
    TypeText: 'Generic' as const,
    Title: title[language],
    Icon: `/media/icons/${icon}.png`,
    Link,
    ShowNewLabel: Boolean(news),
    NewLabelText: news?.[language] ?? '',
  });
  return [
    tile('rides', 'coaster', { da: 'Ture', en: 'Rides' }, 'app:800'),
    tile('food', 'cutlery', { da: 'Spis', en: 'Eat' }, 'app:202', { da: 'Nyt', en: 'New' }),
    tile('map', 'map', { da: 'Find vej', en: 'Map' }, 'app:100'),
    tile('comet', 'comet', { da: 'Kometen', en: 'Comet' }, `app:3|${contentId('comet')}`, {
      da: 'Premiere',
      en: 'Premiere',
    }),
  ];
};

/** Days without opening hours, counted from today, to test closed days. */
export const CLOSED_DAYS = [9, 10];

export const openingHours = ({ now }: Asked): OpeningHoursWire[] =>
  Array.from({ length: 28 }, (_, index) => index)
    .filter((day) => !CLOSED_DAYS.includes(day))
    .map((day) => {
      const Date = dateText(parkDay(now, day));
      return {
        Id: contentId(`hours-${Date}`),
        FromHour: 10,
        FromMinute: 0,
        UntilHour: 22,
        UntilMinute: 30,
        Date,
      };
    });
