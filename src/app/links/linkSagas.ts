import { call, put } from 'typed-redux-saga';

import { ask } from '@/core/alerts/alerts';
import { isIos } from '@/core/config/buildConfig';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { linkedAccountRequest } from '@/features/passes/onTheirWay/awaitedAccount';
import {
  appLinkRequest,
  linkRequest,
  ON_DID_NAVIGATE,
  type rawLinkRequest,
  type popRequest,
  type androidBackRequest,
} from '@/navigation/links/linkActions';
import { inAppBrowserHosts } from '@/navigation/links/linkConfig';
import { openDirectly, openOutside } from '@/navigation/links/openOutside';
import { completeWebUrl, isDocument, isUnderHosts } from '@/navigation/links/webUrl';
import { navigationService } from '@/navigation/navigationService';
import { findPageType } from '@/navigation/scenes/pageTypes';
import { getServerUrl } from '@/server/requests/serverApi';

import { parseRawLink } from './parseRawLink';
import { trackOpenedScreen } from './sceneTracking';
import { specialPageTypes } from './specialLinkActions';

const toAbsolute = (url: string) => (url.startsWith('/') ? getServerUrl() + url : url);

/** Opens a screen and reports it to tracking. */
function* appLinkSaga({ config, trackingPageType }: ReturnType<typeof appLinkRequest>) {
  const { key, isMapBottomSheet, data } = config;
  // Its login opens above it. An iPhone could not close the login that is open now below it.
  if (key === 'RIDE_BUY_TICKET_SCENE') navigationService.closeLogin();
  if (isMapBottomSheet) navigationService.navigateMapBottomSheet(key, data);
  else navigationService.navigate(key, data);
  yield* call(trackOpenedScreen, config, trackingPageType);
  yield* put({ type: ON_DID_NAVIGATE });
}

function* rawLinkSaga({ url, trackingPageType }: ReturnType<typeof rawLinkRequest>) {
  const link = parseRawLink(toAbsolute(completeWebUrl(url)));
  if (!link) return;
  if (link.type === 'app') {
    yield* put(linkRequest(link.pageType, link.arg, 'app', trackingPageType));
    return;
  }
  if (link.type !== 'tel') trackingServices.trackOutboundLinkClick(link.url);
  if (link.type === 'mailto') void openDirectly(link.url);
  else yield* put(linkRequest(-1, link.url, link.type));
}

function* openPageType(pageType: number, id: string, trackingPageType?: string) {
  const special = specialPageTypes[pageType];
  if (special) {
    yield* put(special({ id }));
    return;
  }
  const config = findPageType(pageType)?.getConfig(id);
  if (!config) return;
  if (config.key === 'MIT_VELORA_SCENE') yield* put(linkedAccountRequest());
  yield* call(appLinkSaga, appLinkRequest(config, trackingPageType));
}

function openWebPage(url: string) {
  if (isUnderHosts(url, inAppBrowserHosts) && !isDocument(url)) {
    navigationService.navigate('IN_APP_WEB_VIEW_SCENE', { url, referer: 'app' });
  } else if (url) void openDirectly(url);
}

/** Asks before leaving the app for an app store. */
async function openStorePage(url: string) {
  const texts = isIos() ? 'OpenLinkAlertIos' : 'OpenMarketLinkAlertAndroid';
  const isAgreed = await ask({
    title: `${texts}Title`,
    text: `${texts}Text`,
    ok: `${texts}OkButton`,
    cancel: 'Cancel',
    cancelFirst: true,
  });
  if (isAgreed) void openOutside(url);
}

function* linkSaga(request: ReturnType<typeof linkRequest>) {
  const { linkType, pageType, arg, trackingPageType } = request;
  if (linkType === 'app') yield* openPageType(pageType, arg, trackingPageType);
  else if (linkType === 'external') openWebPage(toAbsolute(arg));
  else if (linkType === 'market') void openStorePage(toAbsolute(arg));
  else void openOutside(toAbsolute(arg));
}

function* popSaga() {
  navigationService.goBack();
  yield* put({ type: ON_DID_NAVIGATE });
}

export const linkSagas: SagaGroup = () => [
  takeLatest('APP_LINK_REQUEST', appLinkSaga),
  takeLatest('RAW_LINK_REQUEST', rawLinkSaga),
  takeLatest('LINK_REQUEST', linkSaga),
  takeLatest<ReturnType<typeof popRequest | typeof androidBackRequest>>(
    ['LINK_POP_REQUEST', 'ANDROID_BACK_REQUEST'],
    popSaga,
  ),
];
