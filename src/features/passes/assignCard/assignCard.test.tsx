import { act, fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, openAs } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { logOutOnTokenExpiredRequest } from '@/features/account/login/loginActions';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { updateProfileFromServer } from '@/features/member/profile/updateProfileFromServer';
import { startRecommendedActionRequest } from '@/features/passes/recommendedActions/recommendedActionActions';
import { appLinkRequest, linkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { scenes } from '@/navigation/scenes/scenes';

import type { Mood } from '../../../../park-server/moods';

import {
  assignCardSelfRequest,
  assignCardToEmailRequest,
  setCardPhotoOnlyRequest,
} from './assignCardActions';
import { AssignCardOtherNoEmail } from './AssignCardOtherNoEmailScene';
import {
  assignCardSelectors,
  setAssignCardContext,
  setAssignCardNoEmailBirthday,
  setAssignCardPassConfig,
  setAssignCardPhotoPath,
  setAssingCardJustPurchasedPass,
} from './assignCardSlice';
import { AssignCardToSelfScene } from './AssignCardToSelfScene';
import { mayHold } from './holderLimits';

const NEW_CARD = '400700003452';
holdClock({ now: Date.parse('2027-06-12T12:00+02:00') });

/** Logs in a member who has a card without a holder. The server gets the mood after the login. */
async function openWithNewCard(mood?: Mood) {
  const app = await openAs('signe');
  if (mood) app.park.moods.add(mood);
  const state = app.store.getState;
  return {
    ...app,
    card: () => mitVeloraSelector.passes(state())!.find(({ visualId }) => visualId === NEW_CARD)!,
    choose: (recommendedAction: 'SET_USER' | 'SET_PHOTO') =>
      app.send(setAssignCardPassConfig({ visualId: NEW_CARD, imageUrl: '', recommendedAction })),
  };
}

const TOO_DARK = 'Fotoet er for mørkt';

test.each([
  ['is refused', { refuse: TOO_DARK }, TOO_DARK],
  ['never arrives', { drop: true }, danishTexts.ChangeNotMade],
])('if a photo %s, only the photo is sent again', async (_, mood, reason) => {
  const app = await openWithNewCard({ path: 'UploadPhoto', times: 1, ...mood });
  await app.choose('SET_USER');
  await app.send(setAssignCardPhotoPath('data:image/jpeg;base64,AAAA'));
  await app.send(assignCardSelfRequest());
  await advanceClock();
  expect([app.alert(), app.card().firstName, app.card().details.hasPhoto]).toEqual([
    reason,
    'Signe',
    false,
  ]);

  expect(assignCardSelectors.passConfig(app.store.getState()).recommendedAction).toBe('SET_PHOTO');
  await app.send(setCardPhotoOnlyRequest());
  await advanceClock(500);
  expect([app.requests('AssignCardToSelf'), app.card().details.hasPhoto]).toEqual([1, true]);
  expect(getScreen()).toMatchObject({
    name: 'ASSIGN_CARD_SUCCESS_SCENE',
    params: { context: 'ASSIGN_CARD_SELF', visualId: NEW_CARD },
  });
});

test('the photo is sent although the user has left its screen before the card has a holder', async () => {
  const app = await openWithNewCard({ path: 'AssignCardToSelf', late: 8000 });
  await app.choose('SET_USER');
  await act(async () => navigationService.navigate('ASSIGN_CARD_ADD_PHOTO_SCENE'));
  await app.send(setAssignCardPhotoPath('data:image/jpeg;base64,AAAA'));
  await app.send(assignCardSelfRequest());
  await act(async () => navigationService.navigate('SETTINGS_SCENE'));
  await advanceClock(10_000);
  expect([app.alert(), app.card().details.hasPhoto]).toEqual([undefined, true]);
});

test('a member without an address must add one for the card of a child, but not for a photo', async () => {
  const app = await openWithNewCard();
  app.park.accounts.find('signe@velora.test')!.profile.PrimaryContact!.Email = '';
  await app.run(updateProfileFromServer);
  await act(async () => navigationService.navigate('ASSIGN_CARD_OTHER_GATE'));
  await advanceClock(1000);
  fireEvent.click(screen.getByText('NEJ, JEG GØR DET SELV'));
  expect(app.alert()).toBe(danishTexts.CardNeedsYourEmail);
  await app.press();
  await advanceClock(1000);
  expect(getScreen().name).toBe('EDIT_PROFILE_SCENE');

  await app.choose('SET_PHOTO');
  await app.send(setAssignCardPhotoPath('data:image/jpeg;base64,AAAA'));
  await app.send(setCardPhotoOnlyRequest());
  await advanceClock(500);
  expect([app.alert(), app.card().details.hasPhoto]).toEqual([undefined, true]);
});

test('shows the server’s reason when a card cannot be sent', async () => {
  const app = await openWithNewCard();
  await app.choose('SET_USER');
  await app.send(assignCardToEmailRequest({ Email: 'ida@a.dk', RepeatEmail: 'ina@a.dk' }));
  await advanceClock();
  expect(app.alert()).toBe('De to e-mails er ikke ens.');
});

test('a card that another phone has given away is no longer offered after the refusal', async () => {
  const app = await openWithNewCard();
  await app.choose('SET_USER');
  const { profile } = app.park.accounts.find('signe@velora.test')!;
  profile.AddedPasses = profile.AddedPasses!.filter(({ VisualId }) => VisualId !== NEW_CARD);
  await app.send(assignCardToEmailRequest({ Email: 'ida@a.dk', RepeatEmail: 'ida@a.dk' }));
  await advanceClock(3000);
  expect([app.alert(), app.card()]).toEqual(['Kortet findes ikke mere.', undefined]);
});

test('a card that was sent although the answer was lost counts as sent', async () => {
  const app = await openWithNewCard({ path: 'AssignCardToEmail', lose: true });
  await app.choose('SET_USER');
  await app.send(assignCardToEmailRequest({ Email: 'ida@a.dk', RepeatEmail: 'ida@a.dk' }));
  await advanceClock();
  expect([getScreen().name, app.alert(), app.card()]).toEqual([
    'ASSIGN_CARD_SUCCESS_SCENE',
    undefined,
    undefined,
  ]);
});

test('adding a photo clears the context of an assignment that was cancelled earlier', async () => {
  const app = await openWithNewCard();
  await app.send(setAssignCardContext('ASSIGN_CARD_OTHER_EMAIL'));
  await app.send(
    startRecommendedActionRequest(app.card(), { action: 'SET_PHOTO', titleLabelId: '' }),
  );
  await advanceClock(500);
  expect(getScreen().name).toBe('ASSIGN_CARD_ADD_PHOTO_SCENE');
  expect(assignCardSelectors.context(app.store.getState())).toBeNull();
});

test('a page that a push message opens above a card that is ready stays in front', async () => {
  const app = await openWithNewCard();
  await app.choose('SET_USER');
  await app.send(setAssignCardPhotoPath('data:image/jpeg;base64,AAAA'));
  await app.send(assignCardSelfRequest());
  await advanceClock();
  expect(getScreen().name).toBe('ASSIGN_CARD_SUCCESS_SCENE');
  await app.send(linkRequest(207, ''));
  await advanceClock();
  expect(getScreen().name).toBe('SETTINGS_SCENE');
});

test('a login that ends on the page of a new card does not open the card', async () => {
  const app = await openWithNewCard();
  await app.choose('SET_USER');
  await app.send(setAssignCardPhotoPath('data:image/jpeg;base64,AAAA'));
  await app.send(assignCardSelfRequest());
  await advanceClock();
  expect(getScreen().name).toBe('ASSIGN_CARD_SUCCESS_SCENE');
  await app.send(logOutOnTokenExpiredRequest());
  await advanceClock(1000);
  await act(async () => navigationService.goBack());
  await advanceClock(3000);
  expect(getScreen().name).not.toBe('APP_SHOP_RECIEPT');
});

const press = async (name: string) => {
  fireEvent.click(screen.getAllByText(name).at(-1)!);
  await advanceClock();
};

test('a card is not given to a person without a name while the fields are missing', async () => {
  const labels = { AssignCardNoEmailButton: 'Gør kortet klar' };
  const app = createTestApp({ labels, park: { moods: [{ path: 'GetData', drop: true }] } });
  await app.logIn('signe');
  app.store.dispatch(setAssignCardNoEmailBirthday({ year: 2020, month: 6, date: 12 }));
  app.render(<AssignCardOtherNoEmail />);
  await press('GØR KORTET KLAR');
  expect(app.requests('AssignCardToNoEmail')).toBe(0);
});

/** The page that thanks for the purchase of a season card. */
async function openAfterPurchase(mood?: Mood) {
  const app = await openWithNewCard(mood);
  await app.send(setAssingCardJustPurchasedPass(app.card()));
  await act(async () =>
    navigationService.navigate('BUY_VELORACARD_SUCCESS_SCENE', { purchasedProducts: [] }),
  );
  await advanceClock();
  return app;
}

test('after a purchase the steps replace each other, so that "back" leaves them', async () => {
  await openAfterPurchase();
  await press('GØR KORTET KLAR');
  expect(getScreen().name).toBe('ASSIGN_CARD_GATE_SCENE');
  await press('DET ER TIL MIG');
  expect(getScreen().name).toBe('ASSIGN_CARD_TO_SELF_SCENE');
  await press('JA, GÅ VIDERE');
  expect(getScreen().name).toBe('ASSIGN_CARD_ADD_PHOTO_SCENE');
  await act(async () => navigationService.goBack());
  await advanceClock();
  expect(getScreen().name).toBe('BUY_VELORACARD_SUCCESS_START_SCENE');
});

test('a card that has got its holder but not the photo continues with the photo', async () => {
  const app = await openAfterPurchase({ path: 'UploadPhoto', drop: true });
  for (const name of ['GØR KORTET KLAR', 'DET ER TIL MIG', 'JA, GÅ VIDERE']) await press(name);
  await app.send(setAssignCardPhotoPath('data:image/jpeg;base64,AAAA'));
  await app.send(assignCardSelfRequest());
  await advanceClock();
  await app.press();
  await act(async () => navigationService.goBack());
  await press('GØR KORTET KLAR');
  expect(getScreen().name).toBe('ASSIGN_CARD_ADD_PHOTO_SCENE');
});

test('a member without a birthday reads that a card with an age limit needs it', async () => {
  const app = createTestApp();
  const { profile } = app.park.accounts.find('signe@velora.test')!;
  profile.PrimaryContact = { ...profile.PrimaryContact!, BirthDateValuesValues: undefined };
  await app.logIn('signe');
  const forChildren = {
    visualId: '400700002560',
    imageUrl: '',
    recommendedAction: 'SET_USER',
  } as const;
  app.store.dispatch(setAssignCardPassConfig(forChildren));
  app.render(<AssignCardToSelfScene />);
  screen.getByText(danishTexts.CardHolderWithoutBirthday.replace('{passName}', 'Sølvkort'));
});

test('the page that opens when a card is ready can remove the card', async () => {
  const app = await openWithNewCard();
  await app.send(
    appLinkRequest(
      scenes.getAppShopRecieptScene([{ VisualId: NEW_CARD, PLU: '', ProductType: '' }]),
    ),
  );
  await advanceClock();
  await press('FJERN KORT FRA APPEN');
  expect(getScreen()).toMatchObject({
    name: 'CARD_REMOVAL_CONFIRM_SCENE',
    params: { visualId: NEW_CARD },
  });
});

test.each([
  ['a person without a birthday', null, true],
  ['a child that turns 12 today', { year: 2015, month: 6, date: 12 }, true],
  ['a child that turns 13 today', { year: 2014, month: 6, date: 12 }, false],
  ['a child that turns 13 tomorrow', { year: 2014, month: 6, date: 13 }, true],
])('a card for children up to 12 may go to %s: %p', (_, birthday, isAllowed) => {
  const limits = { canAssignToSelf: false, passName: '', minAge: 0, maxAge: 12 };
  expect(mayHold(limits, birthday)).toBe(isAllowed);
  expect(mayHold({ ...limits, canAssignToSelf: true }, birthday)).toBe(true);
});
