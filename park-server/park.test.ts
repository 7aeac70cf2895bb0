import { firstMembers } from './accounts/members';
import { createPark } from './createPark';

const data = '/AppShop/AppData/GetData';
const noon = Date.parse('2027-06-12T12:00+02:00');

type Lists = Record<string, { Data: Record<string, unknown>[]; LastUpdatedUtc: string }>;

async function read(park: ReturnType<typeof createPark>, query = ''): Promise<Lists> {
  const { body } = await park.handle({ method: 'GET', url: `${data}?${query}` });
  return JSON.parse(String(body)) as Lists;
}

const stampOf = (list: Lists[string] | undefined) =>
  new Date(Number(/\d+/.exec(list?.LastUpdatedUtc ?? '')?.[0])).toUTCString();

test.each(['da', 'en'])(
  'every record in %s has a unique id, and every picture exists',
  async (language) => {
    const park = createPark({ now: () => noon });
    const lists = await read(park, `language=${language}`);
    for (const [name, { Data }] of Object.entries(lists)) {
      const ids = Data.map(({ Id }) => Id);
      expect([name, new Set(ids).size]).toEqual([name, ids.length]);
    }
    const pictures = JSON.stringify(lists).match(/\/media\/[\w/-]+\.\w+/g) ?? [];
    const missing = [];
    for (const url of new Set(pictures)) {
      if ((await park.handle({ method: 'GET', url })).status !== 200) missing.push(url);
    }
    expect(pictures.length).toBeGreaterThan(100);
    expect(missing).toEqual([]);
  },
);

test('sends a list again only after it has changed, and the programme on every new day', async () => {
  let now = noon;
  const park = createPark({ now: () => now });
  const since = `lastUpdated=${stampOf((await read(park))['rides'])}`;
  expect(Object.keys(await read(park, since))).toEqual([]);

  park.lists.changeSettings({ AppDataRefreshMinutes: 1 });
  expect(Object.keys(await read(park, since))).toEqual(['settings']);
  expect(Object.keys(await read(park, `${since}&dataTypes=rides,food`))).toEqual([]);

  now += 24 * 3_600_000;
  expect(Object.keys(await read(park, since))).toEqual([
    'zulMasterBenefits',
    'settings',
    'openingHours',
    'shopMenuProducts',
    'shopCategories',
    'events',
  ]);
});

test('shows are in the park’s time zone, also on the day with 23 hours', async () => {
  const park = createPark({ now: () => Date.parse('2027-03-28T00:30+01:00') });
  const { events } = await read(park, 'dataTypes=events');
  const parade = events?.Data.find(
    ({ IntroductionHeadline }) => IntroductionHeadline === 'Morgenparaden',
  );
  const [today] = parade?.['ShowTimes'] as { EventTimeStart: string }[];
  expect(today?.EventTimeStart).toBe(`/Date(${Date.parse('2027-03-28T11:00+02:00')})/`);
});

test('the cards and tickets of members follow the park’s clock', () => {
  let now = noon;
  const { accounts } = createPark({ now: () => now });
  const read = () => accounts.logIn(accounts.find('signe@velora.test')!).Profile?.PrimaryContact;
  const today = `/Date(${Date.parse('2027-06-12T00:00+02:00')})/`;
  const valid = () => read()?.Passes?.map((card) => card?.IsValid);
  expect([read()?.Tickets?.[0]?.TicketDate, valid()]).toEqual([today, [true, true]]);
  now += 300 * 24 * 3_600_000;
  expect(valid()).toEqual([false, false]);
});

test('a mood applies to its path and its number of requests', async () => {
  const park = createPark({ moods: [{ path: 'getdata', refuse: 'Vi har lukket', times: 1 }] });
  expect(await read(park)).toEqual({ error: 'Vi har lukket' });
  expect(await read(park)).toHaveProperty('rides');

  park.moods.add({ path: '*', drop: true });
  await expect(park.fetch(data)).rejects.toThrow('Failed to fetch');
});

test('the page for trying the app lists every account', async () => {
  const park = createPark();
  const { body } = await park.handle({ method: 'GET', url: '/park/' });
  const listed = String(body).match(/\w+(@velora\.test|, no e-mail)/g);
  const accounts = firstMembers(noon).map(
    ({ profile: { PrimaryContact: member } }) => member?.Email || `${member?.FirstName}, no e-mail`,
  );
  expect(listed?.sort()).toEqual(accounts.sort());
});

test('after careless data, the app gets the good lists again', async () => {
  const park = createPark({ moods: [{ path: '*', careless: true }], now: () => noon });
  const since = `lastUpdated=${stampOf((await read(park))['rides'])}`;
  await park.handle({ method: 'POST', url: '/park/moods', body: '{"clear":true}' });
  expect(Object.keys(await read(park, since))).toContain('rides');
});

test('members keep their account, whatever becomes of their address', () => {
  const { accounts } = createPark();
  const ida = { firstName: 'Ida', lastName: 'Bro', email: 'ida@velora.test' };
  const tokens = ['lanterne1', 'lanterne2'].map((password) => accounts.signUp(ida, password));
  const [first, second] = tokens.map(accounts.bySignUp);
  expect(second).toBe(first);
  expect(accounts.confirmSignUp(ida.email)).toBe(first);

  first!.profile.PrimaryContact!.Email = 'new@velora.test';
  accounts.signUp(ida, 'lanterne3');
  const other = accounts.confirmSignUp(ida.email)!;
  expect(accounts.byToken(accounts.logIn(first!).LoginToken!)).toBe(first);
  expect(accounts.byToken(accounts.logIn(other).LoginToken!)).toBe(other);
  expect(accounts.isTaken('new@velora.test', other)).toBe(true);
});
