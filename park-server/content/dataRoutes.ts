import { json, withPictures } from '../answers';
import type { Route } from '../routes';

/** Sends many lists in one reply, without those that have not changed. */
export const dataRoutes: Record<string, Route> = {
  'GET /AppShop/AppData/GetData': ({ park, query, language, origin }) => {
    const wanted = query.get('dataTypes')?.split(',').filter(Boolean);
    const since = Date.parse(query.get('lastUpdated') ?? '') || 0;
    return withPictures(json(park.lists.read(language, wanted, since)), origin);
  },
};
