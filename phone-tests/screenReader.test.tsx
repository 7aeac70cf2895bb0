import { AccessibilityInfo, Platform } from 'react-native';

import { logIn, openPhone } from './openPhone';

let app: Awaited<ReturnType<typeof openPhone>>;

// The tests are one visit, with the phone's screen reader.
beforeAll(async () => {
  app = await openPhone();
  await logIn(app);
});

test('Android says which screen or alert has opened, and iPhones read it by themselves', async () => {
  const say = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  await app.followLink('vuruzaziv://app:600');
  await app.press(/^one ride on the star wheel/i);
  await app.press('Close');
  await app.press('MitVelora');
  await app.press(/^your details/i);
  await app.press(/^name/i);
  await app.followLink('vuruzaziv://app:207');
  await app.press('Lottie Test Error Modals Scene');
  await app.press('Show GENERIC error modal');
  await app.press('OK');
  const opened = ['The Star Wheel', 'Your details', 'What’s your name?', '[[GENERIC]]. test'];
  expect(say.mock.calls.map(([text]) => text)).toEqual(Platform.OS === 'android' ? opened : []);
});

test('a swipe upwards shows the next card, in the stack and on its page', async () => {
  const say = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  await app.followLink('vuruzaziv://app:502');
  await app.stepUp('1 of 4');
  await app.doubleTap(/^gold card/i);
  await app.stepUp('2 / 4');
  await app.see('SILVER CARD · EXPIRED');
  await app.press('Close');
  // An iPhone says a new value, and what has opened, by itself.
  const changes = ['2 of 4', 'Signe, Gold Card', '3 / 4'];
  expect(say.mock.calls.map(([text]) => text)).toEqual(Platform.OS === 'android' ? changes : []);
});

test('the list of the map and its filter open without a drag', async () => {
  await app.followLink('vuruzaziv://app:100');
  await app.see('Results: 25');
  await app.doubleTap('Show more');
  expect(app.controls()).toContain('Show less');
  await app.doubleTap('Filter');
  await app.doubleTap('Show more');
  await app.doubleTap('Wheelchair');
  await app.doubleTap('Show 6');
  await app.see('Results: 6');
  expect(app.controls().filter((name) => /^the /i.test(name))).toHaveLength(6);
});

test('a double tap opens the ticket that was read, and uses it in place of the swipe', async () => {
  await app.followLink('vuruzaziv://app:509');
  await app.doubleTap(/2226$/);
  await app.doubleTap('Use ticket');
  await app.see('Are you at the ride?');
  await app.doubleTap('Use ticket');
  await app.see('Ticket used');
  await app.press('Close');
});

test('a double tap pays once in place of the swipe', async () => {
  await app.followLink('vuruzaziv://app:600');
  await app.doubleTap(/^one ride on the star wheel/i);
  await app.doubleTap(/^I accept the terms/);
  await app.doubleTap('Buy');
  await app.doubleTap(/4321$/);
  await app.doubleTap(/45/);
  await app.see('Thank you for your purchase');
  expect(app.park.orders.charges()).toEqual([45]);
});

test('the screen reader does not return to a button below the page of the bank', async () => {
  const { sendAccessibilityEvent } = jest.mocked(AccessibilityInfo);
  await app.press('Close');
  await app.followLink('vuruzaziv://app:600');
  await app.doubleTap(/^one ride on the star wheel/i);
  await app.doubleTap(/^I accept the terms/);
  await app.doubleTap('Buy');
  await app.doubleTap('New payment card');
  // An iPhone then draws the busy overlay again, above the page.
  if (Platform.OS === 'ios') (await app.seeView('RNSModalScreen')).props.onWillAppear({});
  sendAccessibilityEvent.mockClear();
  // Until the busy overlay of the page ends.
  await app.wait(21_000);
  expect(sendAccessibilityEvent).not.toHaveBeenCalled();
});
