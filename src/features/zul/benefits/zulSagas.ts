import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { takeEvery, takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { addSpinnerWithId, removeSpinnerWithId } from '@/core/sagas/spinnersSlice';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { haptic } from '@/core/start/haptic';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { scheduleReviewFlowRequest } from '@/features/more/review/reviewActions';
import { navigationService } from '@/navigation/navigationService';
import { resetDataSagas } from '@/server/cache/dataSaga';
import { askController } from '@/server/requests/serverRequests';

import { assembleOneZulBenefit, assembleZulData, type ZulBenefit } from './assembleBenefits';
import type { activateBenefitRequest, markBenefitUsedRequest } from './benefitActions';
import type { BenefitReplyWire, LoyaltyDataWire } from './loyaltyWire';
import type { refreshZulDataRequest, resetZulDataRequest } from './zulDataActions';
import { resetZulData, setSelectedBenefit, setupZulData } from './zulSlice';

const { zulData, lastUpdatedZulBenefits } = persistentStorage;

/** The server answers with all that it knows of the member: nothing is patched. */
function* installLoyaltyData(wire: LoyaltyDataWire) {
  // An alert may have stood before it for long, and the login have ended meanwhile.
  if (!(yield* appSelect(mitVeloraSelector.isLoggedIn))) return;
  const data = assembleZulData(wire);
  zulData.set(data);
  lastUpdatedZulBenefits.set(Date.now());
  yield* put(setupZulData(data));
}

type Call = 'ActivateBenefitByApiId' | 'MarkAsUsedByApiId';

/** Gives the member's new data, or nothing when the server has not done it. */
function* changeBenefit(page: Call, { apiBenefitId }: ZulBenefit) {
  const answer = yield* askController<BenefitReplyWire>(`/AppShop/AppZulBenefit/${page}`, {
    ApiId: apiBenefitId,
  });
  if (!answer.ok) return undefined;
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
  yield* call(installLoyaltyData, member);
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
    yield* call(installLoyaltyData, member);
    track('used ZUL benefit', benefit);
    navigationService.goBack();
  } finally {
    yield* put(removeSpinnerWithId(benefit.id));
  }
}

function* refreshZulData() {
  yield* call(lastUpdatedZulBenefits.delete);
  yield* resetDataSagas(['loyalty']);
  haptic();
}

/** In both languages: a code of the former member must not come back with a switch. */
function* forgetZulData() {
  zulData.delete();
  lastUpdatedZulBenefits.delete();
  yield* put(resetZulData());
}

export const zulSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof resetZulDataRequest>>('RESET_ZUL_DATA_REQUEST', forgetZulData),
  // The server may have done what a cancelled worker asked for: a second tap has to wait.
  takeLeading(
    'ACTIVATE_BENEFIT_REQUEST',
    showSpinner(catchErrorAndAlert(activateBenefit, 'Benefit could not be added')),
  ),
  takeEvery(
    'MARK_BENEFIT_USED_REQUEST',
    showSpinner(catchErrorAndAlert(markBenefitUsed, 'Benefit could not be marked as used')),
  ),
  takeLatest<ReturnType<typeof refreshZulDataRequest>>(
    'REFRESH_ZUL_DATA_REQUEST',
    showSpinner(catchErrorAndAlert(refreshZulData, 'Could not get new data')),
  ),
];
