import { fireEvent, screen } from '@testing-library/react';

import { hideLogs, holdClock } from '@/app/testClock';
import { getScreen, openAs } from '@/app/testNavigation';
import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { setupZulData, zulSelector } from '@/features/zul/benefits/zulSlice';
import { rawLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';

import { danishLabels } from '../../../../park-server/texts/danishLabels';

holdClock();
hideLogs('error');

test.each([undefined, 'anna'])(
  'the link to the gifts leads people without the programme to its tab: %s',
  async (name) => {
    const app = await openAs(name);
    const follow = async () => {
      await app.send(rawLinkRequest('app:700'));
      await app.advance(1000);
    };
    // Loads the code of the screen, as the app does while it is idle.
    await follow();
    navigationService.popToTop();
    await app.advance(1000);
    expect(getScreen().name).toBe('HOME_SCENE');
    await follow();
    expect(getScreen().name).toBe('ZUL_HOME_SCENE');
  },
);

test('a new benefit that loads slowly does not cover the app, or what the visitor opens', async () => {
  const app = await openAs('viggo');
  await app.send(setupZulData({ campaignBenefits: [] }));
  app.park.moods.add({ path: 'GetLoyaltyData', delay: 8000 });
  await app.send(rawLinkRequest('app:702|benefit-cake'));
  await app.advance(2500);
  expect(spinnerSelector.spinners(app.store.getState())).toEqual([]);
  await app.send(rawLinkRequest('app:502'));
  await app.advance(10_000);
  expect(getScreen().name).toBe('MIT_VELORA_SCENE');
});

test.each([
  ['app:700', 'ZUL_BENEFITS_ALERT_SCENE'],
  ['app:702|benefit-cake', 'ZUL_BENEFIT_DETAILS_SCENE'],
])('the link %s also finds a gift that is newer than the data on the phone', async (link, name) => {
  const app = await openAs('viggo');
  await app.send(setupZulData({ campaignBenefits: [] }));
  await app.send(rawLinkRequest(link));
  await app.advance(1000);
  expect(getScreen().name).toBe(name);
  const gifts = zulSelector.campaignBenefits(app.store.getState());
  expect(gifts?.map(({ apiBenefitId }) => apiBenefitId)).toContain('benefit-cake');
});

const getRoute = () => [getScreen().name, getScreen().params];
const cake = ['ZUL_BENEFIT_DETAILS_SCENE', { id: 'benefit-cake' }];

test('a visitor who follows the link to a benefit sees it after the login', async () => {
  const app = await openAs();
  await app.send(rawLinkRequest('app:702|benefit-cake'));
  await app.advance(1000);
  expect(getRoute()).toEqual(cake);
  screen.getByText(danishLabels.ZulBenefitMissingLogin);
  await app.logIn('viggo');
  await app.advance(1000);
  expect(getRoute()).toEqual(cake);
  expect(screen.getAllByText('Kage til alle').length).toBeGreaterThan(0);
});

test('chosen gifts open, also when the message about them is tapped again', async () => {
  const app = await openAs('viggo');
  const opened: unknown[] = [];
  // The member has two gifts. Screen readers say which one the button is for.
  for (const gift of ['En svanebåd for fire', 'Kage til hele bordet', 'En svanebåd for fire']) {
    await app.send(rawLinkRequest('app:700'));
    await app.advance(1000);
    const name = `${danishLabels.ZulActivateCampaignBenefit}: ${gift}`;
    fireEvent.click(screen.getByLabelText(name));
    await app.advance(1000);
    opened.push(getRoute());
    navigationService.popToTop();
    await app.advance(1000);
  }
  const [boat, ...others] = opened;
  expect(others).toEqual([cake, boat]);
  const listed = zulSelector.personalBenefits(app.store.getState());
  expect(listed.map(({ apiBenefitId }) => apiBenefitId)).toContain('benefit-cake');
});
