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
import { dynamicLinkOrigins } from '@/navigation/links/linkConfig';
import { getPath, getQueryValue } from '@/navigation/links/urlQuery';
import { parseWebUrl } from '@/navigation/links/webUrl';
import { navigationService } from '@/navigation/navigationService';
import type { SceneKey } from '@/navigation/scenes/sceneParams';

import { resolveDynamicLink } from './resolveDynamicLink';
import { typedLinks } from './typedLinks';

type Link = { url: string; relUrl: string };

/** Pages of the account area on the web, most special first: a request, or a tab's first screen. */
const accountPages: [path: RegExp, opens: ((token?: string) => Action) | SceneKey][] = [
  [/mit.velora\/confirm.email/, confirmEmailRequest],
  [/\/mit.velora\/reset.password/, startResetPasswordRequest],
  [/\/mit.velora\/(change|skift).email/, confirmChangeEmailRequest],
  [/\/alt.om.revurozava\/velora.zul/, 'ZUL_HOME_SCENE'],
  [/\/mit.velora/, 'MIT_VELORA_SCENE'],
];

const isDynamicLink = (url: string) => dynamicLinkOrigins.includes(parseWebUrl(url)?.origin ?? '');

/** Long links of these kinds are for the web alone. */
const STAYS_SHORT = /\?benefit=1|\?ride=1|\?.*page=/;

function* resolveLink(link: Link) {
  const longUrl = yield* call(resolveDynamicLink, link.url);
  return STAYS_SHORT.test(longUrl) ? link : { url: longUrl, relUrl: longUrl };
}

/** The way back from the payment app, if the address is one. */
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

/** Does the one thing that an address from outside asks for. */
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

/** A tapped push message may have started the app: its link waits until there is something to open. */
function* handlePushNotificationLink({ link }: ReturnType<typeof pushNotificationLinkRequest>) {
  if (!(yield* appSelect(mainSelector.initialLoadingCompleted))) yield* take(LOAD_FINISHED);
  if (link) yield* put(rawLinkRequest(link));
}

export const deepLinkSagas: SagaGroup = () => [
  takeLatest('URL_SCHEME_LINK_REQUEST', urlSchemeLink),
  takeLatest('PUSH_NOTIFICATION_LINK_REQUEST', handlePushNotificationLink),
  ...typedLinks(),
];
