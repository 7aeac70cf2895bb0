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

/** The pages in order. Only iOS has the last one, which asks for push messages. */
const pages = [
  zulScenes.getZulOnboardingFirstStep(),
  zulScenes.getZulOnboardingSecondStep(),
  zulScenes.getZulOnboardingThirdStep(),
  ...(isIos() ? [zulScenes.getZulOnboardingAcceptPushScene()] : []),
];

function* showIntro() {
  if (zulOnboardingShown.get()) return;
  // Set it before the first page, so that the intro does not return if the user closes it.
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
  // This closes all intro pages at once.
  else navigationService.popToTab();
}

export const zulIntroSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof zulNextIntroScene>>('ZUL_NEXT_INTRO_SCENE', showNextPage),
  // `takeLeading`: a second request would otherwise cancel the intro before its first page.
  takeLeading<ReturnType<typeof zulShowIntroScenes>>('ZUL_SHOW_INTRO_SCENES', showIntro),
];
