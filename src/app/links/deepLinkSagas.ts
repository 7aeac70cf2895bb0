import type { Action } from '@reduxjs/toolkit';
import { call, put, take } from 'typed-redux-saga';

import { buildConfig } from '@/core/config/buildConfig';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { LOAD_FINISHED } from '@/core/start/loadingActions';
import { mainSelector } from '@/core/start/mainSlice';
import { appSelect } from '@/core/store/select';
import {
  confirmChangeEmailRequest,
  confirmEmailRequest,
  startResetPasswordRequest,
} from '@/features/account/mailLinks/mailLinkActions';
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
import { getPath, getQueryValue } from '@/navigation/links/urlQuery';
import { parseWebUrl } from '@/navigation/links/webUrl';
import { navigationService } from '@/navigation/navigationService';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { callServer } from '@/server/requests/serverApi';

import { typedLinks } from './typedLinks';

type Link = { url: string; relUrl: string };

/**
 * Pages of the account area on the web, the most specific first. Each puts an action or opens the
 * first screen of a tab.
 */
const accountPages: [path: RegExp, opens: ((token?: string) => Action) | SceneKey][] = [
  [/mit.velora\/confirm.email/, confirmEmailRequest],
  [/\/mit.velora\/reset.password/, startResetPasswordRequest],
  [/\/mit.velora\/(change|skift).email/, confirmChangeEmailRequest],
  [/\/alt.om.revurozava\/velora.zul/, 'ZUL_HOME_SCENE'],
  [/\/mit.velora/, 'MIT_VELORA_SCENE'],
];

const isDynamicLink = (url: string) => dynamicLinkOrigins.includes(parseWebUrl(url)?.origin ?? '');

/** If the long link looks like this, it only works on the web, so the short link is used. */
const WEB_ONLY_LINK = /\?benefit=1|\?ride=1|\?.*page=/;

/** Resolves a short link to the long one. */
async function resolveDynamicLink(url: string): Promise<string> {
  const resolver = dynamicLinkResolver || '/links/resolve';
  const reply = await callServer<{ url: string }>(resolver, 'get', { query: { url } });
  return reply.url;
}

function* resolveLink(link: Link) {
  const longUrl = yield* call(resolveDynamicLink, link.url);
  return WEB_ONLY_LINK.test(longUrl) ? link : { url: longUrl, relUrl: longUrl };
}

/** The action that continues a payment, if the address comes from the payment app. */
function getPaymentReturn({ url, relUrl }: Link): Action | undefined {
  const isSubscription =
    /\/app[+ -]abonnement\/betaling/.test(getPath(relUrl)) ||
    getPath(url).includes('/app/mobilePaySubscriptionPurchaseRedirect');
  if (isSubscription) return mobilePaySubscriptionFinalizePurchase(url);

  if (!url.startsWith('vuruzaziv://app/appPaymentsRedirect')) return undefined;
  const status = getQueryValue(url, 'status');
  return status === undefined
    ? undefined
    : mobilePayAppstartFinalizeOrderRequest(status || 'failed');
}

function* openAccountPage(relUrl: string) {
  const path = getPath(relUrl);
  const opens = accountPages.find(([form]) => form.test(path))?.[1];
  if (typeof opens === 'function') {
    yield* put(opens(getQueryValue(relUrl, 'token')));
  } else if (opens) {
    navigationService.popToTab();
    navigationService.navigate(opens);
  }
}

/** Handles an address that opened the app from outside. */
function* urlSchemeLink({ url, relUrl }: ReturnType<typeof urlSchemeLinkRequest>) {
  let link: Link = { url, relUrl };
  if (isDynamicLink(url)) {
    const page = getQueryValue(url, 'page');
    if (page) {
      yield* put(linkRequest(Number(page), getQueryValue(url, 'id') ?? '', 'app'));
      return;
    }
    link = yield* call(resolveLink, link);
  }
  const paymentReturn = getPaymentReturn(link);
  if (paymentReturn) yield* put(paymentReturn);
  else if (link.url.startsWith('vuruzaziv://app')) yield* put(rawLinkRequest(link.url));
  else if (buildConfig.enableMitVelora) yield* call(openAccountPage, link.relUrl);
}

/** The push message may have started the app: wait until the first load has finished. */
function* handlePushNotificationLink({ link }: ReturnType<typeof pushNotificationLinkRequest>) {
  if (!(yield* appSelect(mainSelector.initialLoadingCompleted))) yield* take(LOAD_FINISHED);
  if (link) yield* put(rawLinkRequest(link));
}

export const deepLinkSagas: SagaGroup = () => [
  takeLatest('URL_SCHEME_LINK_REQUEST', urlSchemeLink),
  takeLatest('PUSH_NOTIFICATION_LINK_REQUEST', handlePushNotificationLink),
  ...typedLinks(),
];
