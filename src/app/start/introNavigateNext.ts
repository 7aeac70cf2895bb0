import { call, delay, put, take } from 'typed-redux-saga';

import { mainSelector, setNavigationReady } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';

const {
  appStartedNumberOfTimes,
  lastAskedForMitVeloraWhenAppStartedNumberOfTimes: lastOfferCount,
  lastTimeAskedForMitVeloraIntro: lastOfferTime,
} = persistentStorage;

const STARTS_BETWEEN_OFFERS = 3;
const DAYS_BETWEEN_OFFERS = 30;

function isOfferDue(): boolean {
  const count = lastOfferCount.get() ?? 0;
  const starts = (appStartedNumberOfTimes.get() ?? 0) - count;
  if (count > 0 && starts < STARTS_BETWEEN_OFFERS) return false;
  const time = lastOfferTime.get();
  return !time || isTimeSinceTypeQuantity(time, 'day', DAYS_BETWEEN_OFFERS);
}

/**
 * A link or push message that started the app closes the offer within this time, before the visitor
 * can read or tap it. The offer then returns at the next start.
 */
const LINK_FOLLOWS_MS = 200;

/**
 * From time to time offers the login to visitors who are not logged in. Returns true if it did.
 */
function* offerLogin() {
  // An unread token belongs to a member who is logged in.
  const isMember =
    (yield* appSelect(mitVeloraSelector.isLoggedIn)) || persistentStorage.loginToken.isUnread();
  if (isMember || !isOfferDue()) return false;
  yield* put(appLinkRequest(mitVeloraScenes.getIntroAskMitVeloraScene('INTRO')));
  yield* delay(LINK_FOLLOWS_MS);
  if (navigationService.isOpenAboveTabs(['INTRO_ASK_MIT_VELORA_SCENE'])) {
    lastOfferTime.set(Date.now());
    lastOfferCount.set(appStartedNumberOfTimes.get());
  }
  return true;
}

/**
 * Opens the next step of the intro when the navigation is ready. Returns true if there was one.
 */
export function* introNavigateNext({ clearIntroOnDone }: { clearIntroOnDone: boolean }) {
  if (!(yield* appSelect(mainSelector.navigationReady))) yield* take(setNavigationReady.type);
  if (yield* call(offerLogin)) return true;
  if (clearIntroOnDone) navigationService.popToTop();
  return false;
}
