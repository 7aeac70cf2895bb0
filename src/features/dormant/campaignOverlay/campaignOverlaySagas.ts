/*
 * Opens the campaign scene on request, at most once for as long as the stored shown flag stays
 * set. The worker checks that flag, the intro and the member's campaigns, waits a second, asks for
 * the scene and then sets the flag.
 */
import { call, delay, put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { zulNotificationsSelector } from '@/features/zul/benefits/zulNotificationsSlice';
import { zulSelector } from '@/features/zul/benefits/zulSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { zulScenes } from '@/navigation/scenes/zulScenes';

import type { showCampaignOverlayOnce } from './campaignOverlayActions';

const { campaignOverlayShown, zulOnboardingShown } = persistentStorage;

const hasCampaigns = (state: AppState) =>
  mitVeloraSelector.hasZul(state) && Boolean(zulSelector.campaignBenefits(state)?.length);

/** Does nothing until the member has seen the intro, which the campaigns would cover. */
function* showCampaignsOnce() {
  // Either source is enough: the flag stored on the phone or the one in the store, which is read
  // only if the first is not set.
  const isIntroShown =
    (yield* call(zulOnboardingShown.getPromise)) ||
    (yield* appSelect(zulNotificationsSelector.onboardingShown));
  if (campaignOverlayShown.get() || !isIntroShown || !(yield* appSelect(hasCampaigns))) return;
  yield* delay(SECOND);
  yield* put(appLinkRequest(zulScenes.getZulCampaignBenefitsAlertScene()));
  // Set only here, so a request that stopped at the checks above can still succeed later.
  campaignOverlayShown.set(true);
}

export const campaignOverlaySagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof showCampaignOverlayOnce>>(
    'SHOW_CAMPAIGN_OVERLAY_ONCE',
    showCampaignsOnce,
  ),
];
