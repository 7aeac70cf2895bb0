import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { forgetMember } from '@/core/member/forgetMember';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { postLoginHandling } from '@/features/account/events/accountEventActions';
import { FLOW_METHOD } from '@/features/member/flowMethods';
import {
  mitVeloraSelector,
  removeTermsAccepted,
  setIsLoggedIn,
  setLoginData,
  setLoginToken,
} from '@/features/member/mitVeloraSlice';
import type { Profile } from '@/features/member/profile/assembleProfile';
import { updateProfile } from '@/features/member/profile/updateProfile';
import { mergePassesWithProfile } from '@/features/passes/devicePasses/mergePassesWithProfile';
import { tryApplyMembershipDiscountRequest } from '@/features/shop/basket/basketActions';
import { leaveForeignBaskets } from '@/features/shop/openPayments/leaveForeignBaskets';
import { refreshZulDataRequest } from '@/features/zul/benefits/zulDataActions';
import { navigationService } from '@/navigation/navigationService';

import { keepAppleName } from './askApple';
import type { LoginDetailsWire } from './loginWire';

/** Also forgets the names for the next purchase if somebody else has signed up on this phone. */
function forgetSignUp(memberEmail: string | null) {
  const { signUpEmail, purchaseFirstName, purchaseLastName } = persistentStorage;
  const email = signUpEmail.get();
  signUpEmail.set(null);
  if (!email || email === memberEmail) return;
  purchaseFirstName.set(null);
  purchaseLastName.set(null);
}

const hasBelongings = (profile: Profile | null) =>
  Boolean(profile?.passes.length || profile?.tickets.length);

/** Whoever has logged in with another service than before may have a second account by mistake. */
function* explainEmptyAccount() {
  if (hasBelongings(yield* appSelect(mitVeloraSelector.profile))) return;
  void showAlert({ title: 'OtherAccountEmptyTitle', text: 'OtherAccountEmptyText' });
}

/**
 * Logs in with the details from the server, for all login methods. Details without a profile or
 * token are an error.
 */
export function* logIn(
  details: LoginDetailsWire | null | undefined,
  { isByLink = false }: { isByLink?: boolean } = {},
) {
  if (!details?.LoginToken || !details.Profile) throw new Error('Login without token or profile');
  const { LoginToken: token, Profile: profile } = details;
  // The phone may have kept the data of a member whose login it could not read.
  const previousProfile =
    (yield* appSelect(mitVeloraSelector.profile)) ?? persistentStorage.profile.get();
  const isOther = Boolean(previousProfile) && previousProfile?.profileId !== profile.Id;
  if (isOther) {
    yield* forgetMember('expired');
    if ((yield* appSelect(mitVeloraSelector.flowMethod)) === FLOW_METHOD.APPLE) keepAppleName();
  }
  yield* call(updateProfile, profile);
  const hadZul = yield* appSelect(mitVeloraSelector.hasZul);
  // Saves the token before showing the login, as the app may be closed at any moment.
  yield* call(() => persistentStorage.loginToken.save(token).catch(() => {}));
  // Closes the login screens first, because some screens below them navigate as soon as the login
  // is stored.
  navigationService.removeLoginFlow();
  yield* put(setLoginToken(token));
  yield* put(setIsLoggedIn(true));
  yield* call(leaveForeignBaskets);
  // Clears the data of this login, so that the next one does not use it.
  yield* put(setLoginData({}));
  yield* put(removeTermsAccepted());
  // The loyalty data can only be loaded once the member is logged in.
  if (!hadZul && (yield* appSelect(mitVeloraSelector.hasZul))) yield* put(refreshZulDataRequest());
  forgetSignUp(yield* appSelect(mitVeloraSelector.primaryEmail));
  yield* call(mergePassesWithProfile, { asksFirst: isByLink });
  yield* put(postLoginHandling(profile.Id ?? ''));
  yield* put(tryApplyMembershipDiscountRequest());
  const isNewMember = isByLink || (yield* appSelect(mitVeloraSelector.flow)).emailIsVerified;
  if (isOther && !isNewMember && hasBelongings(previousProfile)) yield* call(explainEmptyAccount);
}
