import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { takeEvery, takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerBriefly } from '@/core/sagas/showSpinnerBriefly';
import { addSpinnerWithId, removeSpinnerWithId } from '@/core/sagas/spinnersSlice';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { haptic } from '@/core/start/haptic';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { scheduleReviewFlowRequest } from '@/features/more/review/reviewActions';
import { navigationService } from '@/navigation/navigationService';
import { askController } from '@/server/requests/serverRequests';

import { assembleOneZulBenefit, assembleZulData, type ZulBenefit } from './assembleBenefits';
import type { activateBenefitRequest, markBenefitUsedRequest } from './benefitActions';
import type { BenefitReplyWire, LoyaltyDataWire } from './loyaltyWire';
import { reloadLoyaltyData } from './reloadLoyaltyData';
import type { refreshZulDataRequest, resetZulDataRequest } from './zulDataActions';
import { resetZulData, setSelectedBenefit, setupZulData } from './zulSlice';

const { zulData, lastUpdatedZulBenefits } = persistentStorage;

/** Replaces all loyalty data of the member, because each reply contains the full data. */
function* replaceLoyaltyData(wire: LoyaltyDataWire) {
  // The member may have logged out while the alert was open.
  if (!(yield* appSelect(mitVeloraSelector.isLoggedIn))) return;
  const data = assembleZulData(wire);
  zulData.set(data);
  lastUpdatedZulBenefits.set(Date.now());
  yield* put(setupZulData(data));
}

type Call = 'ActivateBenefitByApiId' | 'MarkAsUsedByApiId';

/** Returns the member's new loyalty data, or undefined if the request failed. */
function* changeBenefit(page: Call, { apiBenefitId }: ZulBenefit) {
  const answer = yield* askController<BenefitReplyWire>(`/AppShop/AppZulBenefit/${page}`, {
    ApiId: apiBenefitId,
  });
  if (!answer.ok) {
    // The benefit may have been used on another phone. Do not offer it again.
    if (answer.why === 'refused') yield* call(reloadLoyaltyData);
    return undefined;
  }
  const { UpdatedBenefit: benefit, UpdatedProfile } = answer.data;
  if (!UpdatedProfile) throw new Error('The answer has no loyalty data');
  if (benefit) yield* put(setSelectedBenefit(assembleOneZulBenefit(benefit)));
  return UpdatedProfile;
}

const track = (name: string, { title, type }: ZulBenefit) =>
  trackingServices.trackZul(name, { ZULBenefitName: title, ZULBenefitType: type });

function* activateBenefit({ benefit, goBack }: ReturnType<typeof activateBenefitRequest>) {
  const member = yield* changeBenefit('ActivateBenefitByApiId', benefit);
  if (!member) return;
  yield* call(replaceLoyaltyData, member);
  yield* call(goBack);
  track('activate ZUL benefit', benefit);
  yield* put(scheduleReviewFlowRequest());
}

function* markBenefitUsed({ benefit, reject }: ReturnType<typeof markBenefitUsedRequest>) {
  yield* put(addSpinnerWithId(benefit.id));
  try {
    const member = yield* changeBenefit('MarkAsUsedByApiId', benefit);
    if (!member) {
      reject?.();
      return;
    }
    yield* call(() =>
      showAlert({ title: 'ZulMarkAsUsedSuccessTitle', text: 'ZulMarkAsUsedSuccessBody' }),
    );
    yield* call(replaceLoyaltyData, member);
    track('used ZUL benefit', benefit);
    navigationService.goBack();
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
