import { json } from './answers';
import type { Park } from './createPark';
import type { Mood } from './moods';
import { webPage } from './pageRoutes';
import type { JsonRecord } from './parkTypes';
import type { Route } from './routes';
import { priceList } from './shop/catalogue';

const asList = <Item>(value: Item | Item[]) => (Array.isArray(value) ? value : [value]);

const escape = (text: string) => text.replace(/[&<>"]/g, (letter) => `&#${letter.codePointAt(0)};`);

const table = (rows: string[][]) =>
  `<table>${rows.map((row) => `<tr><td>${row.join('</td><td>')}</td></tr>`).join('')}</table>`;

function overview(park: Park) {
  const mails = park.mails
    .all()
    .map(({ to, subject, link }) => [
      escape(to),
      `<a href="${escape(link)}">${escape(subject)}</a>`,
    ]);
  const moods = park.moods.all().map((mood) => [`<code>${escape(JSON.stringify(mood))}</code>`]);
  return webPage(
    'The park behind the app',
    `<h3>Mails sent</h3>${mails.length > 0 ? table(mails) : '<p>None yet.</p>'}
<h3>Moods</h3>${moods.length > 0 ? table(moods) : '<p>None: the park behaves normally.</p>'}
<p>How to set moods, and who has an account: <code>park-server/README.md</code></p>`,
  );
}

/** Controls of a running park for developers and tests. The README describes each. */
export const controlRoutes: Record<string, Route> = {
  'GET /park/': ({ park }) => overview(park),
  'GET /park/moods': ({ park }) => json(park.moods.all()),
  'POST /park/moods': ({ park, body }) => {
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
