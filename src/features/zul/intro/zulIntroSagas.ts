import { call, put } from 'typed-redux-saga';

import { isIos } from '@/core/config/buildConfig';
import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { setZulOnboardingShown } from '@/features/zul/benefits/zulNotificationsSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { zulScenes } from '@/navigation/scenes/zulScenes';

import type { zulNextIntroScene, zulShowIntroScenes } from './introActions';

const { zulOnboardingShown, pushNotificationPermissionGiven } = persistentStorage;

/** The pages in their order. The last one is about messages, which Android allows by itself. */
const pages = [
  zulScenes.getZulOnboardingFirstStep(),
  zulScenes.getZulOnboardingSecondStep(),
  zulScenes.getZulOnboardingThirdStep(),
  ...(isIos() ? [zulScenes.getZulOnboardingAcceptPushScene()] : []),
];

function* showIntro() {
  if (zulOnboardingShown.get()) return;
  // Before the first page: whoever closes it, or the app, has seen enough.
  yield* call(zulOnboardingShown.set, true);
  yield* put(appLinkRequest(zulScenes.getZulOnboardingFirstStep()));
  yield* put(setZulOnboardingShown());
}

const isNeeded = ({ key }: (typeof pages)[number]) =>
  key !== 'ZUL_ONBOARDING_ACCEPT_PUSH_SCENE' || !pushNotificationPermissionGiven.get();

function* showNextPage() {
  const { name } = navigationService.getCurrentRoute();
  const next = pages[pages.findIndex(({ key }) => key === name) + 1];
  if (next && isNeeded(next)) yield* put(appLinkRequest(next));
  // All of them lie above the tabs.
  else navigationService.popToTab();
}

export const zulIntroSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof zulNextIntroScene>>('ZUL_NEXT_INTRO_SCENE', showNextPage),
  // The first request marks the intro as shown: a second one must not end it before its first page.
  takeLeading<ReturnType<typeof zulShowIntroScenes>>('ZUL_SHOW_INTRO_SCENES', showIntro),
];
