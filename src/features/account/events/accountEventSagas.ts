/*
 * Passes logins, logouts and sign-ups on to analytics and tracking. The sagas react to actions
 * sent by other features and read the method used, such as Facebook, from the login flow in the
 * store.
 */
import type { MemberLeft } from '@/core/member/memberLeft';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { appSelect } from '@/core/store/select';
import { adobeCampaignCollectPII } from '@/engagement/push/campaignIdentity';
import { firebaseLogEvent, firebaseSetUserId } from '@/engagement/tracking/firebaseAnalytics';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';

import type { postLoginHandling, postSignupHandling } from './accountEventActions';

function* afterLogin({ profileId }: ReturnType<typeof postLoginHandling>) {
  // Set before the event is logged, so that the login is counted for this member. An empty id
  // becomes null, which means no user.
  firebaseSetUserId(profileId || null);
  const method = yield* appSelect(mitVeloraSelector.flowMethod);
  firebaseLogEvent('login', { method });
  trackingServices.trackLogin('login', { method });
  adobeCampaignCollectPII();
}

function* afterLogout(): Generator {
  // Clears the id, so later events are not counted for the member who left.
  firebaseSetUserId(null);
}

function* afterSignup() {
  const method = yield* appSelect(mitVeloraSelector.flowMethod);
  firebaseLogEvent('sign_up', { method });
  trackingServices.trackSignup('signup', { method });
}

export const accountEventSagas: SagaGroup = () => [
  takeLatest('POST_LOGIN_HANDLING', afterLogin),
  takeLatest<MemberLeft>('MEMBER_LEFT', afterLogout),
  takeLatest<ReturnType<typeof postSignupHandling>>('POST_SIGNUP_HANDLING', afterSignup),
];
