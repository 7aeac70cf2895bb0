import { createAccounts, type Accounts } from './accounts/accounts';
import { createPhones, type Phones } from './accounts/phones';
import { json } from './answers';
import { makeCareless } from './careless';
import { createDataLists, type DataLists } from './content/dataLists';
import { createLoyalty, type Loyalty } from './loyalty/benefits';
import { createMails, type Mails } from './mails';
import { createMoods, moodAnswer, type Mood, type Moods } from './moods';
import { createFetch } from './parkFetch';
import type { JsonRecord, Language, ParkAnswer, ParkRequest } from './parkTypes';
import { createRidePhotos, type RidePhotos } from './ridePhotos/ridePhotos';
import { findRoute } from './routes';
import { createBaskets, type Baskets } from './shop/baskets';
import { createOrders, type Orders } from './shop/orders';

export type ParkOptions = {
  /** The park's clock. Tests can change it. */
  now?: () => number;
  moods?: Mood[];
  /** Changes to the settings record, such as a closed version. */
  settings?: JsonRecord;
  /** Converts a barcode to PNG. Without it barcodes are sent as SVG. */
  toBitmap?: (svg: string) => Promise<Uint8Array>;
};

/** The state of one running park. */
export type Park = {
  now: () => number;
  toBitmap?: ParkOptions['toBitmap'];
  moods: Moods;
  lists: DataLists;
  accounts: Accounts;
  phones: Phones;
  mails: Mails;
  baskets: Baskets;
  loyalty: Loyalty;
  orders: Orders;
  ridePhotos: RidePhotos;
  /** The latest requests, without query, headers and body. */
  log: { method: string; path: string }[];
};

/** A request as the routes get it. */
export type ParkCall = {
  park: Park;
  path: string;
  /** The address of the park, for links and pictures. */
  origin: string;
  query: URLSearchParams;
  body: JsonRecord;
  headers: Record<string, string | undefined>;
  language: Language;
};

const LOG_LENGTH = 1000;

const fromAnywhere = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, OPTIONS',
  'access-control-allow-headers':
    'Accept, Content-Type, Authorization, BasketId, LoginToken, TempToken',
  'access-control-max-age': '86400',
};

function readBody(body: string | undefined): JsonRecord {
  try {
    const value: unknown = JSON.parse(body || '{}');
    return value && typeof value === 'object' && !Array.isArray(value) ? (value as JsonRecord) : {};
  } catch {
    return {};
  }
}

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Creates a park that shares nothing with other parks. */
export function createPark(options: ParkOptions = {}) {
  const now = options.now ?? (() => Date.now());
  const mails = createMails(now);
  const moods = createMoods(options.moods);
  const orders = createOrders(now, moods, mails);
  const park: Park = {
    now,
    toBitmap: options.toBitmap,
    moods,
    lists: createDataLists(now),
    accounts: createAccounts(mails, now),
    phones: createPhones(),
    mails,
    baskets: createBaskets(),
    loyalty: createLoyalty(),
    orders,
    ridePhotos: createRidePhotos(now, orders),
    log: [],
  };

  if (options.settings) park.lists.changeSettings(options.settings);

  async function answer(request: ParkRequest): Promise<ParkAnswer> {
    const method = request.method.toUpperCase();
    if (method === 'OPTIONS') return { status: 204, headers: {}, body: '' };
    const address = new URL(request.url, `http://${request.headers?.['host'] ?? 'park'}`);
    const path = address.pathname;
    const body = readBody(request.body);
    const language =
      (address.searchParams.get('language') ?? body['language']) === 'en' ? 'en' : 'da';

    // Moods do not apply to the controls, so that a test can always remove a mood.
    let mood: Mood | undefined;
    let changed: ParkAnswer | undefined;
    if (!path.toLowerCase().startsWith('/park/')) {
      park.log.push({ method, path });
      if (park.log.length > LOG_LENGTH) park.log.shift();
      mood = park.moods.take(path);
      if (mood?.delay) await pause(mood.delay);
      changed = mood && moodAnswer(mood, path);
      if (changed && mood?.data === undefined) return changed;
    }

    // A browser asks with HEAD whether a page answers.
    const route = findRoute(method === 'HEAD' ? 'GET' : method, path);
    if (!route) return changed ?? json({ errorMessage: `Nothing answers ${method} ${path}` }, 404);
    const reply = await route({
      park,
      path,
      origin: address.origin,
      query: address.searchParams,
      body,
      headers: request.headers ?? {},
      language,
    });
    if (mood?.late) await pause(mood.late);
    if (changed) return changed;
    if (mood?.careless) return makeCareless(reply);
    return mood?.lose ? { ...reply, dropped: true } : reply;
  }

  /** Answers a request. Never rejects. */
  async function handle(request: ParkRequest): Promise<ParkAnswer> {
    const reply = await answer(request).catch((error: unknown) =>
      json({ errorMessage: error instanceof Error ? error.message : String(error) }, 500),
    );
    return { ...reply, headers: { ...fromAnywhere, ...reply.headers } };
  }

  return { ...park, handle, fetch: createFetch(handle) };
}

export type RunningPark = ReturnType<typeof createPark>;
