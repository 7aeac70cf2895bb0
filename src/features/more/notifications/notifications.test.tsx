import { act, fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appStateService } from '@/platform/appStateService';
import { pushPermission } from '@/platform/pushPermission';

import { NotificationPopUpScene } from './NotificationPopUpScene';
import { NotificationScene } from './NotificationScene';

const labels = { NotificationPopUpZulAccept: 'Ja', NotificationPopUpZulLater: 'Senere' };

async function press(text: string) {
  const app = createTestApp({ labels });
  const route = { key: '1', name: 'NOTIFICATION_POP_UP_SCENE', params: { theme: 'Zul' } } as const;
  await act(async () => void app.render(<NotificationPopUpScene route={route} />));
  await act(async () => void fireEvent.click(screen.getByText(text.toUpperCase())));
}

test('"later" only stores the date for its own theme', async () => {
  await press('Senere');
  expect(persistentStorage.lastCheckPushZul.get()).toBeGreaterThan(Date.now() - 10_000);
  expect(persistentStorage.lastCheckPushGeneral.get()).toBeNull();
});

test.each([
  ['is asked by the phone', true, 0],
  ['gets to the settings if the phone no longer asks', false, 1],
])('a user who accepts %s', async (_, mayAsk, opened) => {
  jest.spyOn(pushPermission, 'mayAsk').mockResolvedValue(mayAsk);
  jest.spyOn(pushPermission, 'ask').mockResolvedValue(false);
  const settings = jest.spyOn(pushPermission, 'openSettings').mockResolvedValue();
  await press('Ja');
  expect(settings).toHaveBeenCalledTimes(opened);
  expect(persistentStorage.lastCheckPushZul.get()).toBeNull();
});

test('a double tap asks only once', async () => {
  const ask = jest.spyOn(pushPermission, 'ask').mockReturnValue(new Promise(() => {}));
  await press('Ja');
  await act(async () => void fireEvent.click(screen.getByText('JA')));
  expect(ask).toHaveBeenCalledTimes(1);
});

test('after a visit to the phone’s settings the page shows the new choice', async () => {
  const isGiven = jest.spyOn(pushPermission, 'isGiven').mockResolvedValue(false);
  jest.spyOn(pushPermission, 'ask').mockResolvedValue(false);
  const app = createTestApp({
    labels: { MitVeloraNotificationActive: 'Til', MitVeloraNotificationInActive: 'Fra' },
  });
  await act(async () => void app.render(<NotificationScene />));
  await screen.findByText('Fra');
  isGiven.mockResolvedValue(true);
  await act(async () => {
    appStateService.handleAppStateChange('background');
    appStateService.handleAppStateChange('active');
  });
  await screen.findByText('Til');
});
