import { act, fireEvent, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, openAs } from '@/app/testNavigation';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { refreshZulDataRequest } from '@/features/zul/benefits/zulDataActions';
import { navigationRef, navigationService } from '@/navigation/navigationService';

import type { Mood } from '../../../../park-server/moods';

import type { PermissionData } from './assemblePermissionsData';
import { removeAllProfilePermissionsRequest } from './permissionActions';
import { getPermissionWarning } from './permissionWarning';
import { shortenHtml } from './shortenHtml';

holdClock();

/** Opens the list of consents as a member. */
async function openCentre(
  member: string,
  from: 'ZUL_HOME_SCENE' | 'MIT_VELORA_SCENE',
  moods: Mood[] = [],
) {
  const app = await openAs(member, { moods });
  await act(async () => navigationService.navigate(from));
  await act(async () => navigationService.navigate('PERMISSION_SCENE'));
  const changes = () => app.requests('ChangePermission');
  return { ...app, changes };
}

const news = () => screen.getByLabelText('Nyheder fra Velora');
const isOn = () => news().getAttribute('aria-checked') === 'true';
const press = (element: HTMLElement) => act(async () => void fireEvent.click(element));

test.each(['ZUL_HOME_SCENE', 'MIT_VELORA_SCENE'] as const)(
  'from %s a consent is withdrawn after a warning, in the same tab',
  async (from) => {
    const { changes } = await openCentre('viggo', from);
    const tab = () => navigationRef.getRootState()?.routes[0]?.state?.routes[0]?.state?.index;
    const before = tab();
    await press(news());
    await advanceClock();
    expect(getScreen().name).toBe('CONFIRM_REMOVE_PERMISSION_SCENE');
    expect(tab()).toBe(before);
    expect(changes()).toBe(0);
    await press(screen.getByText('SIG NEJ ALLIGEVEL'));
    await advanceClock();
    expect(getScreen().name).toBe('PERMISSION_SCENE');
    expect([isOn(), changes()]).toEqual([false, 1]);
  },
);

test.each([
  ['the park refuses', { refuse: 'Nej' }, false],
  ['there is no connection', { drop: true }, false],
  ['the park agrees', {}, true],
  ['the answer of the park is lost', { lose: true }, true],
])('a double press sends one request, and is correct when %s', async (_, mood, expected) => {
  const moods = [{ path: 'ChangePermission', delay: 1000, ...mood }];
  const { changes } = await openCentre('anna', 'MIT_VELORA_SCENE', moods);
  await press(news());
  await advanceClock(100);
  await press(news());
  await advanceClock(500);
  expect([isOn(), changes()]).toEqual([true, 1]);
  await press(news());
  await advanceClock();
  expect([isOn(), changes()]).toEqual([expected, 1]);
});

const consent = (type: number) => ({ type, alertTitle: 'own' }) as PermissionData;

test.each([
  ['all', undefined, true, [8], 'AlertRemoveAllPermissionsTitle'],
  ['the children’s club', consent(0), true, [3, 8], 'AlertRemoveAllPermissionsTumleTitle'],
  ['the loyalty programme', consent(0), true, [3], 'AlertRemovePermissionZulTitle'],
  ['another consent', consent(3), true, [8], 'own'],
  ['a consent of somebody outside the programme', consent(0), false, [8], 'own'],
])('the warning is about %s', (_, permission, hasZul, interests, title) => {
  const member = { hasZul, interests: interests.map((type) => ({ type })) };
  expect(getPermissionWarning(permission, member, (id) => id ?? '').title).toBe(title);
});

test.each([
  ['is not needed at the limit, which does not count tags', '<p>Vi <b>skriver</b></p>', undefined],
  ['ends with a whole word', '<p>Vi skriver</p> tit', 'Vi skriver ...'],
  ['is empty if the first word is too long', 'Forlystelsespark', ''],
  ['does not contain an unclosed tag', 'Vi skriver nu<a href="', 'Vi skriver ...'],
])('a shortened text %s', (_, html, expected) => {
  expect(shortenHtml(html, 10)).toBe(expected);
});

test('a late answer does not bring back the benefits of a member who has withdrawn all consents', async () => {
  const { park, send } = await openAs('viggo');
  expect(persistentStorage.zulData.get()).toHaveProperty('personalBenefits');
  park.moods.add({ path: 'GetLoyaltyData', late: 8000, times: 1 });
  await send(refreshZulDataRequest());
  await send(removeAllProfilePermissionsRequest());
  await advanceClock(20_000);
  expect(persistentStorage.zulData.get()).toBeNull();
});
