import { call, put } from 'typed-redux-saga';

import { forgetMember } from '@/core/member/forgetMember';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { postLoginHandling } from '@/features/account/events/accountEventActions';
import {
  mitVeloraSelector,
  removeTermsAccepted,
  setIsLoggedIn,
  setLoginData,
  setLoginToken,
} from '@/features/account/mitVeloraSlice';
import { updateProfile } from '@/features/account/profile/updateProfile';
import { mergePassesWithProfile } from '@/features/passes/devicePasses/mergePassesWithProfile';
import { tryApplyMembershipDiscountRequest } from '@/features/shop/basket/basketActions';
import { refreshZulDataRequest } from '@/features/zul/benefits/zulDataActions';
import { navigationService } from '@/navigation/navigationService';

import type { LoginDetailsWire } from './loginWire';

/** Completes every login, however it came about. A reply without a profile and a token is none. */
export function* logIn(
  details: LoginDetailsWire | null | undefined,
  { isByLink = false }: { isByLink?: boolean } = {},
) {
  if (!details?.LoginToken || !details.Profile) throw new Error('Login without token or profile');
  const { LoginToken: token, Profile: profile } = details;
  const former = yield* appSelect(mitVeloraSelector.profile);
  if (former && former.profileId !== profile.Id) yield* forgetMember('expired');
  yield* call(updateProfile, profile);
  const hadZul = yield* appSelect(mitVeloraSelector.hasZul);
  // Before the member sees the login: the app may be closed at once.
  yield* call(() => persistentStorage.loginToken.save(token).catch(() => {}));
  // Before the screens beneath notice the login: some of them move on at once.
  navigationService.removeLoginFlow();
  yield* put(setLoginToken(token));
  yield* put(setIsLoggedIn(true));
  // What this login needed must not serve the next one.
  yield* put(setLoginData({}));
  yield* put(removeTermsAccepted());
  // Only now does the member count as one of the loyalty programme.
  if (!hadZul && (yield* appSelect(mitVeloraSelector.hasZul))) yield* put(refreshZulDataRequest());
  persistentStorage.signUpEmail.set(null);
  yield* call(mergePassesWithProfile, { asksFirst: isByLink });
  yield* put(postLoginHandling(profile.Id ?? ''));
  yield* put(tryApplyMembershipDiscountRequest());
}
