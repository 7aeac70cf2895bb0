import { fireEvent } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { setShowKillSwitch } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';

import { AndroidKillSwitchScene } from './AndroidKillSwitchScene';
import { KillSwitchScene } from './KillSwitchScene';

holdClock();

const closed = (IsVersionClosed: boolean) => ({ KillSwitchSettings: { IsVersionClosed } });

test('a closed version keeps asking the server, and restarts when the park opens it again', async () => {
  const app = createTestApp({ park: { settings: closed(true) } });
  persistentStorage.killedVersions.set(['1.0.0']);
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

test.each([
  ['a web address', 'https://help.example/', 1],
  ['an empty text', '', 0],
])('a phone with an old Android gets a button for help if its link is %s', (_, link, count) => {
  const app = createTestApp({ labels: { UpgradeAndroidVersionSceneLink: link } });
  const screen = app.render(<AndroidKillSwitchScene />);
  expect(screen.queryAllByRole('button')).toHaveLength(count);
});
