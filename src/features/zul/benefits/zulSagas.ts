import isEqual from 'fast-deep-equal';
import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { getTimeZoneFormattedDate, mediumDatePattern } from '@/core/language/dateTexts';
import { textSelector } from '@/core/language/textSlice';
import { takeEvery, takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerBriefly } from '@/core/sagas/showSpinnerBriefly';
import { addSpinnerWithId, removeSpinnerWithId } from '@/core/sagas/spinnersSlice';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { haptic } from '@/core/start/haptic';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { PARK_ZONE } from '@/core/time/parkTime';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { scheduleReviewFlowRequest } from '@/features/more/review/reviewActions';
import { navigationService } from '@/navigation/navigationService';
import { watchScreen } from '@/navigation/watchScreen';
import { isBehind, noteChange } from '@/server/requests/answerOrder';
import { changeOnServer } from '@/server/requests/changeOnServer';
import { loadRecord } from '@/server/requests/serverRecord';
import { explainFailure } from '@/server/requests/serverRequests';

import { assembleOneZulBenefit, assembleZulData, type ZulBenefit } from './assembleBenefits';
import type { activateBenefitRequest, markBenefitUsedRequest } from './benefitActions';
import { loyaltyRecord, showLoyaltyData } from './loyaltyRecord';
import type { BenefitReplyWire, LoyaltyDataWire } from './loyaltyWire';
import { reloadLoyaltyData } from './reloadLoyaltyData';
import type { refreshZulDataRequest, resetZulDataRequest } from './zulDataActions';
import { resetZulData, setSelectedBenefit, zulSelector } from './zulSlice';

const { zulData, lastUpdatedZulBenefits } = persistentStorage;

/** Stores the new data at once. The workers decide when to show it. */
function* keepBenefits(reply: BenefitReplyWire | null | undefined): SagaGenerator<boolean> {
  const { UpdatedBenefit, UpdatedProfile } = reply ?? {};
  if (UpdatedBenefit) yield* put(setSelectedBenefit(assembleOneZulBenefit(UpdatedBenefit)));
  if (!UpdatedProfile) return false;
  zulData.set(assembleZulData(UpdatedProfile));
  lastUpdatedZulBenefits.set(Date.now());
  return true;
}

/** What an activation or a use changes. */
const usageOf = (benefit: ZulBenefit | undefined) => [
  benefit?.status,
  benefit?.dateUsed,
  benefit?.usagesText,
];

/** Activates or uses a benefit. Returns whether that worked. */
function* changeBenefit(page: 'ActivateBenefitByApiId' | 'MarkAsUsedByApiId', benefit: ZulBenefit) {
  const { apiBenefitId } = benefit;
  const isDone = (state: AppState) =>
    !isEqual(usageOf(zulSelector.getBenefitById(state, apiBenefitId ?? '')), usageOf(benefit));
  // An earlier request without an answer may have arrived. A second one would cost another use. Such
  // a request has deleted the time of the last update.
  if (isBehind(loyaltyRecord.name) && !lastUpdatedZulBenefits.get()) {
    const look = yield* call(loadRecord, loyaltyRecord);
    if (!look.ok) yield* call(explainFailure, look);
    if (!look.ok || (yield* appSelect(isDone))) return look.ok;
  }
  const answer = yield* changeOnServer<BenefitReplyWire, LoyaltyDataWire>(
    `/AppShop/AppZulBenefit/${page}`,
    { ApiId: apiBenefitId },
    { record: loyaltyRecord, keep: keepBenefits, isDone },
  );
  // The benefit may have been used on another phone. Do not offer it again.
  if (!answer.ok && answer.why === 'refused') yield* call(reloadLoyaltyData);
  return answer.ok;
}

const track = (name: string, { title, type }: ZulBenefit) =>
  trackingServices.trackZul(name, { ZULBenefitName: title, ZULBenefitType: type });

function* activateBenefit({ benefit, goBack }: ReturnType<typeof activateBenefitRequest>) {
  if (!(yield* changeBenefit('ActivateBenefitByApiId', benefit))) return;
  yield* showLoyaltyData();
  yield* call(goBack);
  track('activate ZUL benefit', benefit);
  yield* put(scheduleReviewFlowRequest());
}

/**
 * Tells the staff what was redeemed, and when: it may have been in another place, if the answer to an
 * earlier swipe was lost.
 */
function* confirmUse({ apiBenefitId = '', title }: ZulBenefit) {
  const getText = yield* appSelect(textSelector.getText);
  const now = yield* appSelect((state) => zulSelector.getBenefitById(state, apiBenefitId));
  const time = getTimeZoneFormattedDate(now?.dateUsed, PARK_ZONE, `${mediumDatePattern()}, HH:mm`);
  const use = time
    ? getText('ZulBenefitUsedWithDate').replace('{placeholder.date}', () => time)
    : getText('ZulMarkAsUsedSuccessBody');
  const text = { raw: `${title}\n${use}` };
  yield* call(() => showAlert({ title: 'ZulMarkAsUsedSuccessTitle', text }));
}

function* markBenefitUsed({ benefit, reject }: ReturnType<typeof markBenefitUsedRequest>) {
  const isStillOpen = watchScreen();
  try {
    yield* put(addSpinnerWithId(benefit.id));
    if (!(yield* changeBenefit('MarkAsUsedByApiId', benefit))) {
      reject?.();
      return;
    }
    yield* showLoyaltyData();
    yield* call(confirmUse, benefit);
    track('used ZUL benefit', benefit);
    if (isStillOpen()) navigationService.goBack();
  } finally {
    yield* put(removeSpinnerWithId(benefit.id));
  }
}

function* refreshZulData() {
  yield* call(showSpinnerBriefly, 'REFRESH_ZUL_DATA', reloadLoyaltyData);
  haptic();
}

/** Deletes the data of both languages, or old codes would return after a language change. */
function* forgetZulData() {
  noteChange(loyaltyRecord.name);
  zulData.delete();
  lastUpdatedZulBenefits.delete();
  yield* put(resetZulData());
}

export const zulSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof resetZulDataRequest>>('RESET_ZUL_DATA_REQUEST', forgetZulData),
  // Ignore a second tap: cancelling the first request would not undo it on the server.
  takeLeading(
    'ACTIVATE_BENEFIT_REQUEST',
    showSpinnerAndErrors(activateBenefit, 'Benefit could not be added'),
  ),
  takeEvery(
    'MARK_BENEFIT_USED_REQUEST',
    showSpinnerAndErrors(markBenefitUsed, 'Benefit could not be marked as used'),
  ),
  takeLatest<ReturnType<typeof refreshZulDataRequest>>('REFRESH_ZUL_DATA_REQUEST', refreshZulData),
];
