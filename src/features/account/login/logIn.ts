import { call, put } from 'typed-redux-saga';

import { appSelect } from '../../core/app/select';
import { persistentStorage } from '../../core/storage/persistentStorage';
import { navigationService } from '../../navigation/navigationService';
import { mergePassesWithProfile } from '../../passes/devicePasses/mergePassesWithProfile';
import { tryApplyMembershipDiscountRequest } from '../../shop/basket/basketActions';
import { refreshZulDataRequest } from '../../zul/benefits/zulDataActions';
import { postLoginHandling } from '../events/accountEventActions';
import {
  mitVeloraSelector,
  removeTermsAccepted,
  setIsLoggedIn,
  setLoginData,
  setLoginToken,
} from '../mitVeloraSlice';
import { updateProfile } from '../profile/updateProfile';

import type { LoginDetailsWire } from './loginWire';

/** Completes every login, however it came about. A reply without a profile and a token is none. */
export function* logIn(details: LoginDetailsWire | null | undefined) {
  if (!details?.LoginToken || !details.Profile) throw new Error('Login without token or profile');
  const { LoginToken: token, Profile: profile } = details;
  yield* call(updateProfile, profile);
  const hadZul = yield* appSelect(mitVeloraSelector.hasZul);
  // Before the screens beneath notice the login: some of them move on at once.
  navigationService.removeLoginFlow();
  void persistentStorage.loginToken.set(token);
  yield* put(setLoginToken(token));
  yield* put(setIsLoggedIn(true));
  // What this login needed must not serve the next one.
  yield* put(setLoginData({}));
  yield* put(removeTermsAccepted());
  // Only now does the member count as one of the loyalty programme.
  if (!hadZul && (yield* appSelect(mitVeloraSelector.hasZul))) yield* put(refreshZulDataRequest());
  yield* call(mergePassesWithProfile);
  yield* put(postLoginHandling(profile.Id));
  yield* put(tryApplyMembershipDiscountRequest());
}
