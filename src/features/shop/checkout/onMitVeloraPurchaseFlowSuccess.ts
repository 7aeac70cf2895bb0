import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import {
  setProfileCreatedDuringPurchase,
  setPurchaseEmail,
  setPurchaseFirstName,
  setPurchaseLastName,
} from '@/features/shop/purchase/purchaseSlice';
import { navigationService } from '@/navigation/navigationService';

import { continueAfterLogin } from './continuePurchaseFlow';

/** The buyer has logged in on the way, or made an account: its name and address buy, and on it goes. */
export function* onMitVeloraPurchaseFlowSuccess() {
  const member = yield* appSelect(mitVeloraSelector.primaryContact);
  if (member) {
    const { email = '', firstName = '', lastName = '' } = member;
    yield* put(setPurchaseEmail({ email, emailIsLoggedInProfile: true }));
    yield* put(setPurchaseFirstName(firstName));
    yield* put(setPurchaseLastName(lastName));
  } else {
    const email = yield* appSelect(mitVeloraSelector.tempEmail);
    yield* put(setProfileCreatedDuringPurchase());
    yield* put(setPurchaseEmail({ email, emailIsLoggedInProfile: false }));
  }
  // The way back from the payment leads to what is bought, not to the forms of the new account.
  navigationService.removeLoginFlow();
  navigationService.removeFromFlow(['CREATE_ACCOUNT_SCENE']);
  yield* call(continueAfterLogin);
}
