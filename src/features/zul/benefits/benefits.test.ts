import { advanceClock, holdClock } from '@/app/testClock';
import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { persistentStorage as storage } from '@/core/storage/persistentStorage';
import { MINUTE } from '@/core/time/durations';
import { PARK_ZONE } from '@/core/time/parkTime';
import { logOutOnTokenExpiredRequest } from '@/features/account/login/loginActions';
import { beginRun } from '@/platform/perRun';
import { dataSaga, resetDataSagas } from '@/server/cache/dataSaga';

import { benefitRows } from '../../../../park-server/loyalty/benefitRows';
import type { Mood } from '../../../../park-server/moods';

import { assembleMasterZulBenefits, assembleZulData } from './assembleBenefits';
import { activateBenefitRequest, markBenefitUsedRequest } from './benefitActions';
import { benefitInCurrentPeriod } from './benefitRules';
import { benefitOf, openAsMember } from './testMember';
import { refreshZulDataRequest, resetZulDataRequest } from './zulDataActions';
import { setSelectedBenefit, setupZulData, zulSelector } from './zulSlice';

holdClock();

const waitForSagas = () => advanceClock(1000);

test.each<[string, Mood[], number, string | undefined, string | undefined]>([
  ['runs once, even after three taps', [], 1, 'activated', undefined],
  ['shows why it failed', [{ path: 'Activate', refuse: 'Lukket' }], 0, 'available', 'Lukket'],
  [
    'works if the reply has no new data',
    [{ path: 'Activate', data: {} }],
    1,
    'activated',
    undefined,
  ],
  ['works if the reply is lost', [{ path: 'Activate', lose: true }], 1, 'activated', undefined],
])('an activation %s', async (_, moods, goneBack, status, alert) => {
  const app = await openAsMember('viggo', { park: { moods } });
  const fish = () => zulSelector.getBenefitById(app.store.getState(), 'benefit-fish')!;
  const goBack = jest.fn();
  const request = activateBenefitRequest(fish(), goBack);
  for (let tap = 0; tap < 3; tap += 1) app.store.dispatch(request);
  await waitForSagas();

  expect(app.requests('ActivateBenefitByApiId')).toBe(1);
  expect(goBack).toHaveBeenCalledTimes(goneBack);
  expect(fish().status).toBe(status);
  expect(app.alert()).toBe(alert);
});

const bumperCars = benefitRows.find(({ name }) => name === 'bumper-cars')!;

test.each<[string, Mood[]]>([
  ['is lost', [{ path: 'MarkAsUsed', lose: true, times: 1 }]],
  ['has no new data', [{ path: 'MarkAsUsed', data: {}, times: 1 }]],
  ['is lost because the server is slow', [{ path: 'MarkAsUsed', delay: 35_000, times: 1 }]],
  [
    'is lost, and the app is offline for a moment,',
    [
      { path: 'MarkAsUsed', lose: true, times: 1 },
      { path: 'GetLoyaltyData', drop: true, times: 1 },
    ],
  ],
])(
  'a use whose answer %s costs one of four rides, however often the staff swipe',
  async (_, moods) => {
    const { store, park, render } = await openAsMember('viggo');
    render();
    const member = park.accounts.find('viggo@velora.test')!.profile.Id;
    park.loyalty.change(member, bumperCars, { status: 'activated' });
    store.dispatch(refreshZulDataRequest());
    await waitForSagas();
    const rides = () => zulSelector.getBenefitById(store.getState(), 'benefit-bumper-cars')!;
    moods.forEach(park.moods.add);
    const comesBack = jest.fn();
    const swipe = async () => {
      store.dispatch(markBenefitUsedRequest(rides(), comesBack));
      await advanceClock(40_000);
    };
    await swipe();
    if (comesBack.mock.calls.length > 0) await swipe();
    expect(park.loyalty.stateOf(member, bumperCars, Date.now()).times).toBe(1);
    expect(rides().usagesText).toBe('3 ud af 4 tilbage');
  },
);

test('staff read when a benefit was redeemed, also if that was in another place', async () => {
  const labels = { ZulBenefitUsedWithDate: 'Brugt {placeholder.date}' };
  const app = await openAsMember('viggo', { labels });
  app.render();
  const fish = () => zulSelector.getBenefitById(app.store.getState(), 'benefit-fish')!;
  app.store.dispatch(activateBenefitRequest(fish(), () => {}));
  await waitForSagas();
  const swipe = async () => {
    app.store.dispatch(markBenefitUsedRequest(fish(), () => {}));
    await waitForSagas();
  };
  // The answer is lost, and the connection as well.
  app.park.moods.add({ path: 'MarkAsUsed', lose: true, times: 1 });
  app.park.moods.add({ path: 'GetLoyaltyData', drop: true, times: 1 });
  const firstTime = getTimeZoneFormattedDate(Date.now(), PARK_ZONE, 'HH:mm');
  await swipe();
  await advanceClock(25 * MINUTE);
  await swipe();
  expect(app.alert()).toMatch(new RegExp(`^${fish().title}\\nBrugt .*, ${firstTime}$`));
});

test('a late answer does not take away the code of a benefit that was just activated', async () => {
  const { store, park, render, requests } = await openAsMember('viggo');
  render();
  const fish = () => zulSelector.getBenefitById(store.getState(), 'benefit-fish')!;
  park.moods.add({ path: 'GetLoyaltyData', late: 8000, times: 1 });
  store.dispatch(refreshZulDataRequest());
  await waitForSagas();
  store.dispatch(activateBenefitRequest(fish(), () => {}));
  await waitForSagas();
  const { visualId } = fish();
  expect(visualId).toBeTruthy();
  await advanceClock(10_000);
  expect([fish().visualId, requests('GetLoyaltyData')]).toEqual([visualId, 2]);
});

test('an activation is sent although the stored benefits are older than the server’s', async () => {
  const { store, park } = await openAsMember('viggo');
  const fish = () => zulSelector.getBenefitById(store.getState(), 'benefit-fish')!;
  // After a new start, the app shows the stored benefits. The park has changed this one since.
  beginRun();
  store.dispatch(activateBenefitRequest({ ...fish(), usagesText: 'Før' }, () => {}));
  await waitForSagas();
  const member = park.accounts.find('viggo@velora.test')!.profile.Id;
  const row = benefitRows.find(({ name }) => name === 'fish')!;
  expect(park.loyalty.stateOf(member, row, Date.now()).status).toBe('activated');
});

test('a benefit that was used on another phone is no longer offered', async () => {
  const { store, park, alert } = await openAsMember('viggo');
  const fish = () => zulSelector.getBenefitById(store.getState(), 'benefit-fish')!;
  const member = park.accounts.find('viggo@velora.test')!.profile.Id;
  const row = benefitRows.find(({ name }) => name === 'fish')!;
  park.loyalty.change(member, row, { status: 'usedfully' });
  store.dispatch(activateBenefitRequest(fish(), () => {}));
  await waitForSagas();
  expect(alert()).toBe('Fordelen er allerede brugt.');
  expect(fish().status).toBe('usedfully');
});

test.each([resetZulDataRequest(), logOutOnTokenExpiredRequest()])(
  '$type deletes the member’s data in both languages',
  async (request) => {
    const app = await openAsMember('viggo');
    storage.language.set('en');
    storage.zulData.set(storage.zulData.get() ?? { campaignBenefits: [] });
    app.store.dispatch(request);
    for (const language of ['en', 'da']) {
      storage.language.set(language);
      expect([storage.zulData.get(), storage.lastUpdatedZulBenefits.get()]).toEqual([null, null]);
    }
    expect(zulSelector.getBenefitById(app.store.getState(), 'benefit-fish')).toBeUndefined();
  },
);

test('codes left by an incomplete logout are not shown at the next start', async () => {
  const app = await openAsMember('viggo');
  expect(storage.zulData.get()).toHaveProperty('personalBenefits');
  storage.loginToken.set(null);
  await app.run(resetDataSagas, ['loyalty'], { resetup: true });
  expect(storage.zulData.get()).toBeNull();
  expect(zulSelector.personalBenefits(app.store.getState())).toEqual([]);
});

test('reloading the catalogue does not mark the member’s data as up to date', async () => {
  const app = await openAsMember('viggo');
  storage.lastUpdatedZulBenefits.delete();
  await app.run(dataSaga, { zulMasterBenefits: true, refresh: true });
  expect(storage.lastUpdatedZulMasterData.get()).not.toBeNull();
  expect(storage.lastUpdatedZulBenefits.get()).toBeNull();
});

test('the catalogue contains only records from the server, known ones first', () => {
  const answer = (...ids: string[]) => ({
    LastUpdatedUtc: '',
    Data: ids.map((Id) => ({ Id, LabelOverrides: { LabelOverrideMarkAsUsed: 'Brugt' } })),
  });
  const stored = assembleMasterZulBenefits(answer('A', 'B'), []);
  const next = assembleMasterZulBenefits(answer('C', 'B'), stored);
  expect(next.map(({ id, isMaster, labelOverrides }) => [id, isMaster, labelOverrides])).toEqual([
    ['B', true, undefined],
    ['C', true, undefined],
  ]);
});

test.each([
  [0, 1, true],
  [-1, 0, false],
  [1, 2, false],
  [undefined, 1, false],
  [-1, undefined, false],
])('a benefit from %s until %s is current: %s', (from, to, isCurrent) => {
  const now = 1_800_000_000_000;
  const at = (offset?: number) => (offset === undefined ? undefined : now + offset);
  expect(benefitInCurrentPeriod({ dateFrom: at(from), dateTo: at(to) }, now)).toBe(isCurrent);
});

test('new data replaces everything except the selected benefit', async () => {
  const { store } = await openAsMember('anna');
  const benefit = benefitOf({});
  store.dispatch(setSelectedBenefit(benefit));
  store.dispatch(setupZulData(assembleZulData({ Slots: 0, AllFulgoBenefits: [{ Id: 'over' }] })));
  expect(store.getState().zul).toMatchObject({
    zulProfile: { slots: 0, remainingSlots: 0, activatedBenefits: [], visitsRemaining: 0 },
    personalBenefits: [],
    selectedBenefit: benefit,
  });
  // Without an end date the benefit counts as ended.
  expect(zulSelector.fulgoBenefits(store.getState(), Date.now())).toEqual([]);
});
