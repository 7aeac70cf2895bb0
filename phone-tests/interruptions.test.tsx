import { NativeModules } from 'react-native';
import { act } from 'react-test-renderer';

import { memberLeft } from '@/core/member/memberLeft';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { dispatchToStore } from '@/core/store/storeAccess';
import { scheduleReviewFlowRequest } from '@/features/more/review/reviewActions';
import { setPaymentUrl } from '@/features/shop/purchase/purchaseSlice';
import { navigationService } from '@/navigation/navigationService';

import { logIn, openPhone } from './openPhone';
import { phone } from './phone';

let app: Awaited<ReturnType<typeof openPhone>>;

/** Closes each pop-up that opens by itself. Returns their names. */
async function seePopUps(seconds: number) {
  const seen: string[] = [];
  for (let second = 0; second < seconds; second += 1) {
    await app.wait(1000);
    const { name } = navigationService.getCurrentRoute();
    if (!/POP_?UP/.test(name)) continue;
    seen.push(name);
    await app.press(/^(not now|no thanks|ask me later)$/i);
    await app.wait(1000);
  }
  return seen.sort();
}

/** A dialog that stays open until the returned function is called. */
function holdDialog(module: string, dialog: string, answer: unknown) {
  let close = () => {};
  const isClosed = new Promise((resolve) => (close = () => resolve(answer)));
  jest.spyOn(NativeModules[module], dialog).mockReturnValueOnce(isClosed);
  return async () => close();
}

/** Each begins in the account, and returns what leads back to it. */
const occupations = {
  async 'shares a ride photo'() {
    await app.press('Ride photos');
    const close = holdDialog('RNShare', 'open', { success: true, message: '' });
    await app.press(/^share/i);
    await app.press('OK');
    return close;
  },
  async 'chooses cookies'() {
    await app.press('More');
    const close = holdDialog('RNUsercentricsModule', 'showSecondLayer', { consents: [] });
    await app.press('Cookies and consent');
    return close;
  },
  async 'shows a card'() {
    await app.press('Season cards');
    await app.press('My cards');
    await app.press(/^velora card/i);
    return () => app.press('Close');
  },
  async 'types a name'() {
    await app.press(/^your details/i);
    await app.press(/^name/i);
    await app.type('First name', 'Sigrid');
    return () => app.press('MitVelora');
  },
};

beforeAll(async () => {
  app = await openPhone();
  const signe = app.park.accounts.find('signe@velora.test')!;
  // Members with a card of this kind get an offer.
  signe.profile.PrimaryContact!.Passes!.at(-1)!.Kind = 'MDK';
  await logIn(app);
  await app.followLink('vuruzaziv://app:650');
  await app.press('Scan ride photo');
  await app.scan('https://velora.test/turfoto?ID=FALK-1');
  await seePopUps(20);
});

test.each(Object.keys(occupations) as (keyof typeof occupations)[])(
  'no pop-up opens while the member %s, and each comes later',
  async (occupation) => {
    await app.press('MitVelora');
    const finish = await occupations[occupation]();
    // Three pop-ups are due now.
    phone.allowed = phone.allowed.filter((name) => name !== 'notifications');
    persistentStorage.pushQuestionAnswered.set(false);
    persistentStorage.lastCheckPushMitVelora.set(null);
    persistentStorage.zbnExpirationPopup.set([]);
    persistentStorage.lastReviewEntry.set(null);
    dispatchToStore(scheduleReviewFlowRequest());

    expect(await seePopUps(60)).toEqual([]);
    await finish();
    await app.press('MitVelora');
    expect(await seePopUps(40)).toEqual([
      'NOTIFICATION_POP_UP_SCENE',
      'REVIEW_POP_UP_SCENE',
      'ZBN_EXPIRATION_POPUP_SCENE',
    ]);
  },
);

test('the bank’s page stays open when the login ends', async () => {
  const url = 'https://bank.test/pay?id=1';
  await act(async () => navigationService.navigate('ADD_PASS_SCENE'));
  dispatchToStore(setPaymentUrl(url));
  await act(async () => navigationService.navigate('APP_SHOP_PAYING_WEBVIEW_SCENE'));
  const page = await app.seeWebPage();
  dispatchToStore(memberLeft('expired'));
  await app.wait(3000);
  expect((await app.seeWebPage()) === page).toBe(true);
  await app.press('Close');
  await app.see(/^Welcome to/);
});
