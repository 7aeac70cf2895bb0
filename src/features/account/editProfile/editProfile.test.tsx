/*
 * Sends edit requests through the running app and checks what the member sees and what the store
 * holds afterwards. A test opens the app as a test account, usually opens an editor through a
 * link, sends the request and advances the clock until the answer has been handled. The moods
 * given to the test park make requests fail, lose their answers or come late. The park's accounts
 * can also be changed directly, which stands for a change made outside this app.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, openAs } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { logOutRequest, startLoginWithMethodRequest } from '@/features/account/login/loginActions';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { scenes } from '@/navigation/scenes/scenes';
import { facebookLogin } from '@/platform/facebookLogin';
import { reloadActions } from '@/server/cache/reloadActions';

import {
  editProfileAddressRequest,
  editProfileEmailRequest,
  editProfileNameRequest,
  editProfilePasswordRequest,
  editProfilePhoneRequest,
} from './editProfileActions';

// Without an answer from the test, the mocked login gives no token. The two tests that log in this
// way therefore set one before they send the login request.
jest.mock('@/platform/facebookLogin');

type App = Awaited<ReturnType<typeof openAs>>;

holdClock();

const memberOf = ({ store }: App) => mitVeloraSelector.profile(store.getState());

const name = editProfileNameRequest({ FirstName: 'Annika', LastName: 'Lund' });
const email = editProfileEmailRequest({ Email: 'annika@velora.test' });
const password = editProfilePasswordRequest({ Password: 'forkert1', NewPassword: 'karrusel2' });

test.each([
  ['a refused name', name, { refuse: 'Optaget' }, 'Optaget'],
  ['a name without connection', name, { drop: true }, danishTexts.ChangeUnclear],
  ['a wrong password', password, {}, 'Den nuværende adgangskode er ikke rigtig.'],
  ['a password without an answer', password, { drop: true }, danishTexts.NewPasswordUnclear],
  ['a refused e-mail', email, { refuse: 'Optaget' }, 'Optaget'],
  ['an e-mail without connection', email, { drop: true }, danishTexts.MailUnclear],
  [
    'an e-mail that the server finds wrong',
    email,
    { formErrors: { ChangeEmailFormEmail: 'Forkert' } },
    'Forkert',
  ],
])(
  '%s shows an alert, and the editor stays open with the profile unchanged',
  async (_, request, mood, text) => {
    // The wrong password has an empty mood, so no mood is added at all: the refusal must come from
    // the password check itself.
    const app = await openAs('anna', {
      moods: Object.keys(mood).length ? [{ path: '/AccountApp/', ...mood }] : [],
    });
    // Read before the request is sent, so that the last check can show that a failed change left
    // nothing behind in the profile.
    const before = memberOf(app);
    await app.send(appLinkRequest(mitVeloraScenes.getEditProfileNameScene()));
    await app.send(request);
    await advanceClock();
    expect(app.alert()).toBe(text);
    expect(getScreen().name).toBe('EDIT_PROFILE_NAME_SCENE');
    expect(memberOf(app)).toEqual(before);
  },
);

// With the unchanged name, a comparison with the earlier profile finds no difference. It counts as
// saved only because the reloaded details equal the wanted ones.
test.each([
  ['name', name, { firstName: 'Annika', lastName: 'Lund' }],
  ['unchanged name', editProfileNameRequest({ FirstName: 'Anna' }), { firstName: 'Anna' }],
  ['phone number', editProfilePhoneRequest({ Phone: '11223344 ' }), { phone: '11223344' }],
  [
    'address',
    editProfileAddressRequest({ Address: 'Ny 1', Address2: '' }),
    { addressLine1: 'Ny 1' },
  ],
])(
  'a %s that was saved although the answer was lost counts as saved',
  async (_, request, saved) => {
    const app = await openAs('anna');
    // The change is carried out here and just its answer is lost, unlike `drop`, where nothing is
    // saved.
    app.park.moods.add({ path: 'EditProfileDetails', lose: true, times: 1 });
    // The name editor serves the phone and address rows too: the requests are sent directly, and
    // the editor is only the screen that has to close.
    await app.send(appLinkRequest(mitVeloraScenes.getEditProfileNameScene()));
    await app.send(request);
    await advanceClock();
    expect([app.alert(), getScreen().name]).toEqual([undefined, 'MIT_VELORA_SCENE']);
    expect(memberOf(app)?.primaryContact).toMatchObject(saved);
  },
);

test('a lost change is not taken for another one that was made at the same time', async () => {
  const app = await openAs('anna');
  await app.send(appLinkRequest(mitVeloraScenes.getEditProfileNameScene()));
  app.park.moods.add({ path: 'EditProfileDetails', drop: true, times: 1 });
  // The phone number differs after the reload, but the request holds only names. The check must
  // compare the requested fields alone, or this difference would pass for a saved name.
  app.park.accounts.find('anna@velora.test')!.profile.PrimaryContact!.Phone = '11223344';
  await app.send(name);
  await advanceClock();
  expect([app.alert(), getScreen().name]).toEqual([
    danishTexts.ChangeNotMade,
    'EDIT_PROFILE_NAME_SCENE',
  ]);
});

test('saving closes the editor, but no screen that a link has opened in the meantime', async () => {
  // The answer comes after 8 seconds, which leaves time to open the settings first. The 10 seconds
  // below then let it arrive.
  const app = await openAs('anna', { moods: [{ path: 'EditProfileDetails', late: 8000 }] });
  await app.send(appLinkRequest(mitVeloraScenes.getEditProfileNameScene()));
  await app.send(name);
  await app.send(appLinkRequest(scenes.getSettingsScene()));
  await advanceClock(10_000);
  // The name is saved all the same; only the closing is skipped, as it would remove the settings
  // instead of the editor.
  expect([memberOf(app)?.primaryContact?.firstName, getScreen().name]).toEqual([
    'Annika',
    'SETTINGS_SCENE',
  ]);
});

test('an editor that was left open does not write an old name back', async () => {
  const app = await openAs('anna');
  await app.send(appLinkRequest(mitVeloraScenes.getEditProfileNameScene()));
  // The async `act` lets React finish the updates that follow the change before the test goes on.
  const type = (label: string, value: string) =>
    act(async () => void fireEvent.change(screen.getByLabelText(label), { target: { value } }));
  // Only the last name is typed. The first name stays untouched, so the form must not send the
  // value it had when it was opened.
  await type('Efternavn', 'Berg');
  // The member changes the first name on another phone.
  const { profile } = app.park.accounts.find('anna@velora.test')!;
  profile.PrimaryContact!.FirstName = 'Annika';
  // The reload brings the new first name into the store while the editor is still open with the
  // typed last name.
  await app.send(reloadActions.reloadProfile);
  await advanceClock();
  await act(async () => void fireEvent.click(screen.getByText('GEM')));
  await advanceClock();
  expect(memberOf(app)?.primaryContact).toMatchObject({ firstName: 'Annika', lastName: 'Berg' });
});

test('saving the same e-mail closes the editor and sends no mail', async () => {
  const app = await openAs('anna');
  await app.send(appLinkRequest(mitVeloraScenes.getEditProfileEmailScene()));
  await app.send(editProfileEmailRequest({ Email: 'anna@velora.test' }));
  await advanceClock();
  expect(getScreen().name).not.toBe('EDIT_PROFILE_EMAIL_SCENE');
  // One comparison covers both: an alert would replace `undefined`, and a mail would make the
  // array longer.
  expect([app.alert(), ...app.park.mails.all()]).toEqual([undefined]);
});

test('an answer that arrives after the logout does not restore the member’s data', async () => {
  const app = await openAs('anna', { moods: [{ path: 'EditProfileDetails', delay: 8000 }] });
  await app.send(name);
  // The logout comes while the answer is still 8 seconds away. The 20 seconds below make sure that
  // it arrives afterwards.
  await app.send(logOutRequest());
  await advanceClock(20_000);
  expect(memberOf(app)).toBeNull();
  // The stored copy is checked as well, since a profile left there would outlast the data in
  // memory.
  expect(persistentStorage.profile.get()).toBeNull();
});

test('a member without a password can set one and change it again', async () => {
  jest.mocked(facebookLogin).mockResolvedValue({ token: 'facebook' });
  const app = await openAs('nobody');
  await app.send(startLoginWithMethodRequest('facebook'));
  await advanceClock();
  expect(memberOf(app)?.hasPassword).toBe(false);
  await app.send(appLinkRequest(mitVeloraScenes.getEditProfileScene()));
  await advanceClock(1000);
  await act(async () => void fireEvent.click(screen.getByText('IKKE VALGT ENDNU')));
  await advanceClock(1000);
  // `getByText` throws if nothing matches, so this line is a check although it has no `expect`.
  screen.getByText(/på alle telefoner med freja@velora.test/);
  app.park.moods.add({ path: '/AccountApp/', drop: true });
  await app.send(editProfilePasswordRequest({ Password: '', NewPassword: 'karrusel1' }));
  await advanceClock();
  expect(app.alert()).toBe(danishTexts.ResetPasswordUnclear);
  // The dropped request never set "karrusel1", so the member still has no password and the first
  // round below can again send an empty one.
  app.park.moods.clear();
  for (const [Password, NewPassword] of [
    ['', 'karrusel2'],
    ['karrusel2', 'karrusel3'],
  ] as const) {
    await app.send(appLinkRequest(mitVeloraScenes.getEditProfilePasswordScene()));
    // The form has a field for the current password only if there is one: none in the first round,
    // one in the second, after "karrusel2" was set.
    expect(screen.queryAllByLabelText('Adgangskode')).toHaveLength(Password ? 1 : 0);
    await app.send(editProfilePasswordRequest({ Password, NewPassword }));
    await advanceClock();
    expect(memberOf(app)?.hasPassword).toBe(true);
  }
  expect(getScreen().name).not.toBe('EDIT_PROFILE_PASSWORD_SCENE');
});

test('the form asks for the first password after an answer was lost, because it may be set', async () => {
  jest.mocked(facebookLogin).mockResolvedValue({ token: 'facebook' });
  const app = await openAs('nobody');
  await app.send(startLoginWithMethodRequest('facebook'));
  await advanceClock();
  await app.send(appLinkRequest(mitVeloraScenes.getEditProfilePasswordScene()));
  const save = async () => {
    await app.send(editProfilePasswordRequest({ Password: '', NewPassword: 'karrusel1' }));
    await advanceClock();
  };
  app.park.moods.add({ path: 'ChangePassword', lose: true });
  // The password is set but its answer is lost, and the profile can't be loaded either. So the app
  // can't find out yet, and the form stays without the field.
  app.park.moods.add({ path: 'GetProfile', drop: true });
  await save();
  expect(screen.queryByLabelText('Adgangskode')).toBeNull();
  app.park.moods.clear();
  // The server now refuses the empty current password. That refusal makes the saga load the
  // profile, which shows that a password exists, and the field appears.
  await save();
  screen.getByLabelText('Adgangskode');
});
