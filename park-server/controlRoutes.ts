import { json } from './answers';
import { controlPage } from './controlPage';
import type { Mood } from './moods';
import type { JsonRecord } from './parkTypes';
import type { Route } from './routes';
import { priceList } from './shop/catalogue';

const asList = <Item>(value: Item | Item[]) => (Array.isArray(value) ? value : [value]);

/** Controls of a running park for developers and tests. The README describes each. */
export const controlRoutes: Record<string, Route> = {
  'GET /park/': ({ park }) => controlPage(park),
  'GET /park/moods': ({ park }) => json(park.moods.all()),
  'POST /park/moods': ({ park, body }) => {
    // Otherwise the app would keep the careless records, because the lists have not changed.
    if (park.moods.all().some(({ careless }) => careless)) park.lists.sendAllAgain();
    if (body['clear']) park.moods.clear();
    const added = (body['moods'] ?? (body['path'] ? body : [])) as Mood | Mood[];
    for (const mood of asList(added)) park.moods.add(mood);
    return json(park.moods.all());
  },
  'POST /park/settings': ({ park, body }) => {
    park.lists.changeSettings(body);
    return json({ Succeeded: true });
  },
  'POST /park/lists': ({ park, body }) => {
    for (const [name, records] of Object.entries(body)) {
      park.lists.replace(name, records as JsonRecord[] | null);
    }
    return json({ Succeeded: true });
  },
  'POST /park/prices': ({ park, body }) => {
    const { newPrices } = park.baskets;
    for (const [product, price] of Object.entries(body)) newPrices.set(product, Number(price));
    park.lists.replace('shopPrices', priceList(newPrices));
    return json({ Succeeded: true });
  },
  'GET /park/mails': ({ park }) => json(park.mails.all()),
  'GET /park/log': ({ park }) => json(park.log),
};
