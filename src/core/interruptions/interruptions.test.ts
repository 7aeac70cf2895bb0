import { holdClock } from '@/app/testClock';
import { getScreen, openNavigation } from '@/app/testNavigation';
import { showAlertLater } from '@/core/alerts/alerts';
import { setInitialLoadCompleted } from '@/core/start/mainSlice';
import { MINUTE, SECOND } from '@/core/time/durations';
import { pushNotificationLinkRequest } from '@/navigation/links/linkActions';

import { noteTap, occupy, whenNotOccupied, whileDialogIsOpen } from './interruptions';

holdClock();

test.each([
  ['reports its end', 0, (close: () => void) => close()],
  ['never does, but the visitor taps the app', 0, noteTap],
  ['never does, and the visitor only waits', 10 * MINUTE, () => {}],
])('a push message opens its page after a dialog that %s', async (_, later, end) => {
  const app = await openNavigation();
  await app.send(setInitialLoadCompleted());
  let close = () => {};
  void whileDialogIsOpen(new Promise<void>((resolve) => (close = resolve)));
  await app.send(pushNotificationLinkRequest('app:207'));
  await app.advance(MINUTE);
  expect(getScreen().name).toBe('HOME_SCENE');
  end(close);
  await app.advance(later + 2 * SECOND);
  expect(getScreen().name).toBe('SETTINGS_SCENE');
});

test('news that had to wait for a code come one after the other', async () => {
  const app = await openNavigation();
  const leave = occupy('code');
  const texts = ['Dit køb gik igennem', 'Betalingen er klar'];
  texts.forEach((raw) => void showAlertLater({ text: { raw } }));
  await app.advance(MINUTE);
  expect(app.alerts()).toEqual([]);
  leave();
  await app.advance(MINUTE);
  expect(app.alerts()).toEqual([texts[0]]);
  await app.press();
  await app.advance(2 * SECOND);
  expect(app.alerts()).toEqual(texts);
});

test('a login and a vendor’s question that had to wait for a code do not open at the same moment', async () => {
  const app = await openNavigation();
  const leave = occupy('code');
  const times: number[] = [];
  for (let count = 0; count < 2; count += 1) {
    void whenNotOccupied().then(() => times.push(Date.now()));
  }
  await app.advance(MINUTE);
  leave();
  await app.advance(MINUTE);
  expect(times[1]! - times[0]!).toBeGreaterThanOrEqual(SECOND);
});
