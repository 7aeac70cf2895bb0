import type {
  BookingPlaceWire,
  FreeTablesWire,
} from '../../src/features/food/booking/tableBookingWire';
import { html, json } from '../answers';
import { siteLanguage, webPage } from '../pageRoutes';
import { parkDay } from '../parkTime';
import type { Route } from '../routes';

import { foodRows, type FoodRow } from './foodRows';
import { CLOSED_DAYS } from './frontPage';
import { TABLE_BOOKING_TOKEN } from './settings';

const bookable = foodRows.filter((row) => row.bookable);
const tokenOf = ({ name }: FoodRow) => `place-${name}`;

/** How often each restaurant has a free table: 3 means at every third time. */
const tableEvery = [3, 2, 1, 4, 1, 5, 2, 3, 2];
/** The largest group that each restaurant accepts. */
const seats = [8, 6, 10, 10, 10, 4, 6, 10, 4];
/** Bookings for this restaurant start on its front page. */
const OWN_START = 'farol';

/** "11.30-22.30" in minutes. */
const readHours = (hours: string) =>
  hours.split('-').map((time) => {
    const [hour = 0, minute = 0] = time.split('.').map(Number);
    return hour * 60 + minute;
  });

function isServed({ hours, dinnerHours = hours }: FoodRow, arrival: string) {
  const [hour = 0, minute = 0] = arrival.split(':').map(Number);
  const minutes = hour * 60 + minute;
  return [hours, dinnerHours].some((opening) => {
    const [opens = 0, closes = 0] = readHours(opening);
    return minutes >= opens && minutes <= closes - 60;
  });
}

const words = {
  da: {
    table: 'Bord til',
    at: 'kl.',
    terrace: 'på terrassen',
    book: 'Book bordet',
    thanks: 'Tak! Bordet er jeres.',
    phone: 'Book bord på telefon',
    cancel: 'Kan I ikke komme? Ring',
  },
  en: {
    table: 'Table for',
    at: 'at',
    terrace: 'on the terrace',
    book: 'Book the table',
    thanks: 'Thank you! It’s yours.',
    phone: 'Book a table by phone:',
    cancel: 'Can’t make it? Call',
  },
};

const buttonStyle =
  'border:0;border-radius:24px;background:#ad9260;color:#fff;font:17px Georgia;padding:14px 28px';

const halfHours = Array.from({ length: 48 }, (_, half) =>
  [Math.floor(half / 2), (half % 2) * 30].map((part) => String(part).padStart(2, '0')).join(':'),
);

const phoneLink = ({ phone }: FoodRow) =>
  `<a href="tel:+45${phone.replaceAll(' ', '')}">${phone}</a>`;

/** The booking service for tables. It belongs to another company, so its format is different. */
export const tableRoutes: Record<string, Route> = {
  'GET /tables/availability': ({ park, query, headers, origin }) => {
    const answer = (reply: FreeTablesWire) => json(reply);
    if (headers['authorization'] !== `Bearer ${TABLE_BOOKING_TOKEN}`) {
      return json({ error: 'Unknown token' });
    }
    const persons = Number(query.get('Persons'));
    const isClosed = CLOSED_DAYS.some((days) => {
      const { year, month, day } = parkDay(park.now(), days);
      return query.get('Date') === [month, day, year].join('/');
    });
    const arrivals = isClosed ? [] : (query.get('Arrival') ?? '').split(',');
    const places = bookable.map((row, index): BookingPlaceWire => {
      const about = `id=${tokenOf(row)}&persons=${persons}&date=${query.get('Date')}`;
      const page = `${origin}/tables/book?${about}`;
      const free = arrivals.filter(
        (arrival, at) =>
          at % (tableEvery[index] ?? 1) === 0 &&
          persons <= (seats[index] ?? 0) &&
          isServed(row, arrival),
      );
      return {
        place_token: tokenOf(row),
        place_name: row.title.da,
        phone: row.phone,
        email: `${row.name}@velora.test`,
        address: 'Velora',
        zipcode: '1000',
        city: 'Velora',
        country_code: 'DK',
        persons_min: 1,
        persons_max: seats[index] ?? 0,
        booking_page: `${page}&time=#step=1`,
        booking_image: '',
        available_times: free.flatMap((time, at) =>
          (row.hasTerrace && at % 5 === 1 ? ['', '&terrace=1'] : ['']).map((area) => ({
            time,
            available: 1,
            confirm_page: `${page}&time=${time}${area}#step=2`,
          })),
        ),
        bookingtypes_online: row.name === OWN_START ? 1 : 0,
      };
    });
    return answer({ available_places: places });
  },

  /** The web sites of the restaurants that have one. */
  'GET /tables/': (call) => {
    const place = foodRows.find(({ name }) => name === call.path.split('/').at(-1));
    if (!place) return html('Not found', 404);
    const language = siteLanguage(call);
    const booking = `${words[language].phone} ${phoneLink(place)}.`;
    const texts = [place.lead[language], ...place.text[language], booking];
    const body = texts.map((text) => `<p>${text}</p>`).join('');
    return webPage(place.title[language], body, language);
  },

  'GET /tables/book': ({ query }) => {
    const language = query.get('lang') === 'en' ? 'en' : 'da';
    const { table, at, terrace, book, thanks, cancel } = words[language];
    const place = bookable.find((row) => tokenOf(row) === query.get('id'));
    if (!place) return webPage('404', '');
    // Only digits, ":", "/" and "-" from the URL are shown, so that it cannot add HTML.
    const read = (name: string) => (query.get(name) ?? '').replace(/[^\d:/-]/g, '');
    const time = read('time') && ` ${at} ${read('time')}`;
    const area = read('terrace') && `, ${terrace}`;
    const wish = `<p>${table} ${read('persons')}, ${read('date')}${time}${area}</p>`;
    const options = halfHours.filter((time) => isServed(place, time));
    const choice = `<select name="time" aria-label="${at}" style="font:17px Georgia;padding:12px">${options.map((option) => `<option>${option}</option>`).join('')}</select> `;
    const known = ['id', 'lang', 'persons', 'date', 'terrace', ...(time ? ['time'] : [])];
    const hidden = known.map((name) => {
      const value = name === 'id' ? tokenOf(place) : name === 'lang' ? language : read(name);
      return `<input type="hidden" name="${name}" value="${value}">`;
    });
    const form = `<form>${hidden.join('')}${time ? '' : choice}<button style="${buttonStyle}" name="done" value="1">${book}</button></form>`;
    const end = query.has('done')
      ? `<h3>${thanks}</h3><p>${cancel} ${phoneLink(place)}.</p>`
      : form;
    return webPage(place.title[language], wish + end, language);
  },
};
