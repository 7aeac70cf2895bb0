import type { Action } from '@reduxjs/toolkit';
import { fireEvent, screen } from '@testing-library/react';

import { holdClock } from '@/app/testClock';
import { getScreen, logInAs, openAs } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { startCreateRequest } from '@/features/account/flow/flowActions';
import {
  checkForEmailConfirmedRequest,
  createEmailRequest,
} from '@/features/account/signUp/signUpActions';
import { handleRidePhotosLinkRequest } from '@/features/ridephotos/ridePhotoActions';

import type { Mood } from '../../../../park-server/moods';

import {
  confirmChangeEmailRequest,
  confirmEmailRequest,
  startResetPasswordRequest,
} from './mailLinkActions';

type App = Awaited<ReturnType<typeof openAs>>;

holdClock();

const ida = { FirstName: 'Ida', LastName: 'Bro', Email: 'ida@velora.test', Password: 'lanterne2' };

const signUp = async (app: App) => {
  await app.send(startCreateRequest('NORMAL'));
  await app.send(createEmailRequest(ida));
  await app.advance();
};

/** The new member has signed up on another phone. */
const signUpElsewhere = async (app: App) => {
  const person = { firstName: 'Ida', lastName: 'Bro', email: ida.Email };
  app.park.accounts.signUp(person, ida.Password);
  app.park.accounts.sendLink({ kind: 'confirm', email: ida.Email }, ida.Email, 'da', '');
};

const tokenOf = (app: App) => app.park.mails.all()[0]?.link.split('=')[1];

/** Opens the link as many times as given. */
async function follow(app: App, link: (token?: string) => Action, taps = 1) {
  for (let tap = 0; tap < taps; tap += 1) await app.send(link(tokenOf(app)));
  await app.advance(10_000);
}

const lost = { path: 'ConfirmEmail', lose: true, times: 1 };
const alwaysLost = { path: 'ConfirmEmail', lose: true, times: 3 };

test.each<[string, number, Mood[]]>([
  ['once', 1, []],
  ['twice', 2, []],
  ['with a lost answer', 1, [lost]],
])(
  'the link in the welcome mail logs in on the phone where the account was created: %s',
  async (_, taps, moods) => {
    const app = await openAs();
    await signUp(app);
    moods.forEach(app.park.moods.add);
    await follow(app, confirmEmailRequest, taps);
    expect([app.member(), getScreen().name, app.alert()]).toEqual([
      ida.Email,
      'UPDATE_PERSONAL_DATA_SCENE',
      undefined,
    ]);
  },
);

test('the question about a new mail closes when the member opens the link in the first one', async () => {
  const app = await openAs();
  await signUp(app);
  await app.send(checkForEmailConfirmedRequest());
  await app.advance();
  expect(app.alert()).toMatch(app.getText('ResendEmailText'));
  await follow(app, confirmEmailRequest);
  expect([app.member(), app.alert()]).toEqual([ida.Email, undefined]);
});

test.each([
  ['once', 1, [], danishTexts.MailLinkConfirmedLogIn],
  ['after three lost answers', 2, [alwaysLost], danishTexts.MailLinkOverText],
])('on other phones the link asks for the password: %s', async (_, times, moods, text) => {
  const app = await openAs();
  await signUpElsewhere(app);
  moods.forEach(app.park.moods.add);
  const cards = [{ visualId: '1', token: 'card-1', kind: 'VC' }] as never[];
  persistentStorage.registeredPasses.set(cards);
  for (let time = 0; time < times; time += 1) {
    if (app.alert()) await app.press();
    await follow(app, confirmEmailRequest);
  }
  expect(app.alert()).toBe(text);
  await app.press();
  await app.advance();
  expect([app.member(), getScreen().name]).toEqual([null, 'LOGIN_METHOD_SCENE']);
  expect(persistentStorage.registeredPasses.get()).toEqual(cards);
  await app.send(logInAs('ida', ida.Password));
  await app.advance();
  expect([app.member(), getScreen().name]).toEqual([ida.Email, 'UPDATE_PERSONAL_DATA_SCENE']);
});

test.each([
  ['by the link', signUp, confirmEmailRequest],
  ['by the button', signUp, checkForEmailConfirmedRequest],
  ['of an account from another phone', signUpElsewhere, confirmEmailRequest],
])(
  'a guest who signs up to see ride photos sees them after the form that follows the confirmation %s',
  async (_, create, confirm) => {
    const app = await openAs();
    await app.send(handleRidePhotosLinkRequest());
    await create(app);
    if (confirm === checkForEmailConfirmedRequest) app.park.accounts.confirmSignUp(ida.Email);
    await follow(app, confirm);
    if (create === signUpElsewhere) {
      await app.press();
      await app.send(logInAs('ida', ida.Password));
      await app.advance(10_000);
    }
    // The scanner would ask for the camera.
    expect([app.member(), getScreen().name, app.alert()]).toEqual([
      ida.Email,
      'UPDATE_PERSONAL_DATA_SCENE',
      undefined,
    ]);
    fireEvent.click(screen.getByText('Ikke nu'));
    await app.advance();
    expect(getScreen().name).toBe('MIT_VELORA_SCENE');
    screen.getByText('SCAN TURFOTO');
  },
);

test('a logged-in member stays logged in, and the new account can be used later', async () => {
  const app = await openAs('anna');
  await signUpElsewhere(app);
  await follow(app, confirmEmailRequest);
  expect(app.alert()).toMatch('Du er stadig logget ind');
  expect(app.member()).toBe('anna@velora.test');
  expect(app.park.accounts.find(ida.Email)).toBeDefined();
});

test('cards on the phone are moved to the new account only if the member agrees', async () => {
  const cards = [{ visualId: '1', token: 'card-1', kind: 'VC' }] as never[];
  for (const [button, left] of [
    ['Behold dem her', cards],
    ['Flyt kortene', []],
  ] as const) {
    const app = await openAs();
    await signUp(app);
    persistentStorage.registeredPasses.set(cards);
    await follow(app, confirmEmailRequest);
    expect(app.alert()).toMatch(ida.Email);
    await app.press(button);
    await app.advance();
    expect(persistentStorage.registeredPasses.get()).toEqual(left);
    expect(getScreen().name).toBe('UPDATE_PERSONAL_DATA_SCENE');
  }
});

test.each([
  ['confirm', confirmEmailRequest, undefined],
  ['confirm', confirmEmailRequest, 'anna'],
  ['change', confirmChangeEmailRequest, undefined],
  ['change', confirmChangeEmailRequest, 'anna'],
])(
  'a link to %s an address that expires after a tap without connection has neither worked nor failed (%p, %p)',
  async (kind, link, member) => {
    const app = await openAs(member);
    const email = 'anna@velora.test';
    const memberId = app.park.accounts.find(email)!.profile.Id;
    const mail = { kind, email, memberId, newEmail: 'annika@velora.test' };
    app.park.accounts.sendLink(mail as never, mail.newEmail, 'da', '');
    app.park.moods.add({ path: 'Confirm', drop: true, times: 3 });
    await follow(app, link);
    expect(app.alert()).toBe(danishTexts.MailLinkUnclear);
    await app.press();
    app.park.accounts.removeLink(tokenOf(app));
    for (let tap = 2; tap <= 3; tap += 1) {
      await follow(app, link);
      expect(app.alert()).toBe(danishTexts.MailLinkOverText);
      await app.press();
      await app.advance();
    }
    const screen = member ? 'HOME_SCENE' : 'LOGIN_METHOD_SCENE';
    expect([app.member(), getScreen().name]).toEqual([member ? mail.email : null, screen]);
  },
);

test.each([
  [startResetPasswordRequest, danishTexts.GeneralTimeoutDescription],
  [confirmEmailRequest, danishTexts.MailLinkUnclear],
  [confirmChangeEmailRequest, danishTexts.MailLinkUnclear],
])(
  'without an answer, a link keeps the visitor waiting for 30 seconds at most (%p)',
  async (link, text) => {
    const app = await openAs(undefined, { moods: [{ path: 'MitVelora', delay: 600_000 }] });
    await app.send(link('token'));
    await app.advance(30_000);
    expect(app.alert()).toBe(text);
    expect(app.store.getState().spinners).toEqual([]);
  },
);

test('a link to a new address that is too old is refused at once', async () => {
  const app = await openAs('anna');
  await app.send(confirmChangeEmailRequest('used'));
  await app.advance(500);
  expect(app.alerts()).toHaveLength(1);
  expect(app.store.getState().spinners).toEqual([]);
});

const isChanged = 'Fra nu af logger du ind med din nye adresse.';

test.each<[string, string | undefined, Mood[], string | null, string, string?]>([
  ['changes the address of the logged-in member', 'anna', [], 'annika@velora.test', 'HOME_SCENE'],
  [
    'leaves another member logged in, and says so',
    'viggo',
    [],
    'viggo@velora.test',
    'HOME_SCENE',
    'Du er stadig logget ind med viggo@velora.test.',
  ],
  ['asks a user who is not logged in to log in', undefined, [], null, 'LOGIN_METHOD_SCENE'],
  [
    'also works if an answer is lost',
    'anna',
    [{ path: 'ConfirmEmailChange', lose: true, times: 1 }],
    'annika@velora.test',
    'HOME_SCENE',
  ],
  [
    'also works if the account cannot be loaded afterwards',
    'anna',
    [{ path: 'GetProfile', drop: true }],
    'anna@velora.test',
    'HOME_SCENE',
  ],
])(
  'the link in the mail to a new address %s',
  async (_, member, moods, address, screen, text = isChanged) => {
    const app = await openAs(member, { moods });
    const memberId = app.park.accounts.find('anna@velora.test')!.profile.Id;
    const mail = { kind: 'change', memberId, newEmail: 'annika@velora.test' } as const;
    app.park.accounts.sendLink(mail, mail.newEmail, 'da', '');
    await follow(app, confirmChangeEmailRequest, 2);
    expect(app.alert()).toBe(text);
    await app.press();
    await app.advance();
    expect([app.member(), getScreen().name, app.alert()]).toEqual([address, screen, undefined]);
  },
);
