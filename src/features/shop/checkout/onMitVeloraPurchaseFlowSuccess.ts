import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { leaveForeignBaskets } from '@/features/shop/openPayments/leaveForeignBaskets';
import {
  setProfileCreatedDuringPurchase,
  setPurchaseEmail,
  setPurchaseFirstName,
  setPurchaseLastName,
} from '@/features/shop/purchase/purchaseSlice';
import { navigationService } from '@/navigation/navigationService';

import { continueAfterLogin } from './continuePurchaseFlow';

/** Continues the purchase after a login or sign-up, with the name and email of that account. */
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
    yield* call(leaveForeignBaskets);
  }
  // Going back from the payment should open the summary, not the sign-up forms.
  navigationService.removeLoginFlow();
  navigationService.removeFromFlow(['CREATE_ACCOUNT_SCENE']);
  yield* call(continueAfterLogin);
}
