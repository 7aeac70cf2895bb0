import { call, delay, take } from 'typed-redux-saga';

import { isProduction } from '@/core/config/buildConfig';
import { takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { mainSelector, setInitialLoadCompleted, setNavigationReady } from '@/core/start/mainSlice';
import { appSelect } from '@/core/store/select';
import { dispatchToStore } from '@/core/store/storeAccess';
import { rawLinkRequest } from '@/navigation/links/linkActions';
import { getQueryValue } from '@/navigation/links/urlQuery';
import { incomingUrls } from '@/platform/incomingUrls';

import { handleInitialUrl } from './urlListener';

/**
 * Follows a link as if it came from outside the app or, if that fails, from the park's content.
 */
function openLink(link: string) {
  if (!handleInitialUrl(link)) dispatchToStore(rawLinkRequest(link));
}

/** Follows the link in the page's address, after the screens that open at the start. */
function* followAddress() {
  const address = yield* call(incomingUrls.getLaunchUrl);
  const link = getQueryValue(address ?? '', 'link');
  if (!link) return;
  if (!(yield* appSelect(mainSelector.navigationReady))) yield* take(setNavigationReady.type);
  yield* delay(0);
  yield* call(openLink, link);
}

/**
 * Lets developers and tests enter a link: "?link=app:502" in the page's address, or
 * `velora.openLink('app:502')` in the console. Production builds ignore both.
 */
export const typedLinks: SagaGroup = () => {
  if (isProduction()) return [];
  Object.assign(globalThis, { velora: { openLink } });
  return [
    takeLeading<ReturnType<typeof setInitialLoadCompleted>>(
      setInitialLoadCompleted.type,
      followAddress,
    ),
  ];
};
