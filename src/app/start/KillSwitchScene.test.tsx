import { fireEvent } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { getAppVersionNoBuildNumber } from '@/core/config/buildConfig';
import { setShowKillSwitch } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { urlOpener } from '@/platform/urlOpener';

import { AndroidKillSwitchScene } from './AndroidKillSwitchScene';
import { KillSwitchScene } from './KillSwitchScene';

holdClock();

const closed = (IsVersionClosed: boolean) => ({ KillSwitchSettings: { IsVersionClosed } });

test('a closed version keeps asking the server, and restarts when the park opens it again', async () => {
  const app = createTestApp({ park: { settings: closed(true) } });
  persistentStorage.killedVersions.set([getAppVersionNoBuildNumber()]);
  app.store.dispatch(setShowKillSwitch(true));
  const screen = app.render(<KillSwitchScene />);
  const restarts = async () => {
    await app.advance(10_000);
    return app.actions.filter(({ type }) => type === 'STARTUP_REQUEST').length;
  };

  expect(await restarts()).toBe(0);
  expect(await restarts()).toBe(0);
  expect(app.requests('GetData')).toBeGreaterThan(1);
  app.park.lists.changeSettings(closed(false));
  expect(await restarts()).toBe(0);
  expect(await restarts()).toBe(1);

  jest.spyOn(globalThis, 'open').mockReturnValue(null);
  fireEvent.click(screen.getByRole('button', { name: 'OPDATER APPEN' }));
  expect(app.actions).toContainEqual(
    expect.objectContaining({ type: 'LINK_REQUEST', linkType: 'external_no_alert' }),
  );
});

test('a closed version also opens again if the server needs longer than the app between its questions', async () => {
  const app = createTestApp({ park: { moods: [{ path: 'GetData', delay: 12_000 }] } });
  persistentStorage.killedVersions.set([getAppVersionNoBuildNumber()]);
  app.park.lists.changeSettings(closed(false));
  app.store.dispatch(setShowKillSwitch(true));
  app.render(<KillSwitchScene />);
  await app.advance(40_000);
  expect(app.actions.map(({ type }) => type)).toContain('STARTUP_REQUEST');
});

test.each([
  ['a web address', 'help.example/android', 'https://help.example/android'],
  ['an address in the store', 'market://details?id=help', 'market://details?id=help'],
  ['an empty text', '', undefined],
])('a phone with an old Android gets a button for help if its link is %s', (_, link, opened) => {
  const open = jest.spyOn(urlOpener, 'open').mockResolvedValue();
  const app = createTestApp({ labels: { UpgradeAndroidVersionSceneLink: link } });
  const screen = app.render(<AndroidKillSwitchScene />);
  screen.queryAllByRole('button').forEach((button) => fireEvent.click(button));
  expect(open.mock.calls[0]?.[0]).toBe(opened);
});
