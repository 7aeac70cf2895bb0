import type { Action } from '@reduxjs/toolkit';
import { call, delay, put, take } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { buildConfig } from '@/core/config/buildConfig';
import { whenDialogsAreClosed } from '@/core/interruptions/interruptions';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinner } from '@/core/sagas/workerWrappers';
import { mainSelector } from '@/core/start/mainSlice';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import {
  confirmChangeEmailRequest,
  confirmEmailRequest,
  startResetPasswordRequest,
} from '@/features/account/mailLinks/mailLinkActions';
import { linkedAccountRequest } from '@/features/passes/onTheirWay/awaitedAccount';
import {
  mobilePayAppstartFinalizeOrderRequest,
  mobilePaySubscriptionFinalizePurchase,
} from '@/features/shop/mobilePay/mobilePayActions';
import {
  linkRequest,
  rawLinkRequest,
  type pushNotificationLinkRequest,
  type urlSchemeLinkRequest,
} from '@/navigation/links/linkActions';
import { dynamicLinkOrigins, dynamicLinkResolver } from '@/navigation/links/linkConfig';
import { findSitePage, type SitePage } from '@/navigation/links/sitePages';
import { getPath, getQueryValue } from '@/navigation/links/urlQuery';
import { parseWebUrl } from '@/navigation/links/webUrl';
import { navigationRef, navigationService } from '@/navigation/navigationService';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { alertServerError } from '@/server/requests/requestFailures';
import { callServer, type ServerCallError } from '@/server/requests/serverApi';

import { typedLinks } from './typedLinks';

type Link = { url: string; relUrl: string };

/** What the account pages of the park's site open: an action, or the first screen of a tab. */
const accountPages: Record<
  Exclude<SitePage, 'cardPayment'>,
  ((token?: string) => Action) | SceneKey
> = {
  confirmEmail: confirmEmailRequest,
  resetPassword: startResetPasswordRequest,
  changeEmail: confirmChangeEmailRequest,
  loyalty: 'ZUL_HOME_SCENE',
  account: 'MIT_VELORA_SCENE',
};

const isDynamicLink = (url: string) => dynamicLinkOrigins.includes(parseWebUrl(url)?.origin ?? '');

/** Whether a link can open a screen: nothing covers the app, and the first load has finished. */
const isOpen = (state: AppState) =>
  mainSelector.initialLoadingCompleted(state) &&
  !mainSelector.showLoading(state) &&
  !mainSelector.showKillSwitch(state) &&
  !mainSelector.showAndroidKillSwitch(state) &&
  navigationRef.isReady();

/** The link may have started the app. Screens that open at the start come first. */
function* waitForApp() {
  if (yield* appSelect(isOpen)) return;
  while (!(yield* appSelect(isOpen))) yield* take('*');
  yield* delay(0);
}

/** The long form of a short link. If the server does not tell, says so and returns undefined. */
const resolveDynamicLink = showSpinner(function* ({ url }: Link) {
  const resolver = dynamicLinkResolver || '/links/resolve';
  try {
    const reply = yield* call(() =>
      callServer<{ url?: string }>(resolver, 'get', { query: { url }, deadline: 10 * SECOND }),
    );
    if (reply.url) return reply.url;
    void showAlert({ text: 'LinkUnknown' });
  } catch (error) {
    const { code, message } = error as ServerCallError;
    console.log('Short link', url, message);
    if (code >= 400 && code < 500) void showAlert({ text: 'LinkUnknown' });
    else alertServerError(message);
  }
  return undefined;
});

/** If the long link looks like this, it only works on the web. */
const WEB_ONLY_LINK = /\?benefit=1|\?ride=1|\?.*page=/;

function* openAccountPage(page: keyof typeof accountPages, relUrl: string) {
  const opens = accountPages[page];
  if (typeof opens === 'function') {
    yield* put(opens(getQueryValue(relUrl, 'token')));
  } else {
    if (page === 'account') yield* put(linkedAccountRequest());
    navigationService.popToTab();
    navigationService.navigate(opens);
  }
}

/** Shows a page that the app does not know as it is on the web. */
function* openWebPage(url: string) {
  if (parseWebUrl(url)) yield* put(linkRequest(-1, url, 'external'));
}

/** Continues a payment, opens a screen, or shows the page. */
function* followLink({ url, relUrl }: Link) {
  const page = findSitePage(getPath(relUrl));
  const isPaymentApp = url.startsWith('vuruzaziv://app/appPaymentsRedirect');
  if (page === 'cardPayment') yield* put(mobilePaySubscriptionFinalizePurchase(url));
  else if (isPaymentApp) {
    const status = getQueryValue(url, 'status');
    yield* put(mobilePayAppstartFinalizeOrderRequest(status === '' ? 'failed' : status));
  } else {
    yield* call(whenDialogsAreClosed);
    if (/^vuruzaziv:\/\/app/i.test(url)) yield* put(rawLinkRequest(url));
    else if (page && buildConfig.enableMitVelora) yield* call(openAccountPage, page, relUrl);
    else yield* call(openWebPage, url);
  }
}

/** Handles an address that opened the app from outside. */
function* urlSchemeLink({ url, relUrl }: ReturnType<typeof urlSchemeLinkRequest>) {
  yield* call(waitForApp);
  if (!isDynamicLink(url)) return yield* call(followLink, { url, relUrl });

  const page = getQueryValue(url, 'page');
  if (page) {
    yield* call(whenDialogsAreClosed);
    return yield* put(linkRequest(Number(page), getQueryValue(url, 'id') ?? '', 'app'));
  }

  const longUrl = yield* call(resolveDynamicLink, { url, relUrl });
  if (!longUrl) return;
  if (WEB_ONLY_LINK.test(longUrl)) yield* call(openWebPage, longUrl);
  else yield* call(followLink, { url: longUrl, relUrl: longUrl });
}

function* handlePushNotificationLink({ link }: ReturnType<typeof pushNotificationLinkRequest>) {
  yield* call(waitForApp);
  yield* call(whenDialogsAreClosed);
  if (link) yield* put(rawLinkRequest(link));
}

export const deepLinkSagas: SagaGroup = () => [
  takeLatest('URL_SCHEME_LINK_REQUEST', urlSchemeLink),
  takeLatest('PUSH_NOTIFICATION_LINK_REQUEST', handlePushNotificationLink),
  ...typedLinks(),
];
