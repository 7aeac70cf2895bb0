import { call, put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { trackAddPass } from '@/engagement/tracking/facebookServices';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { changeAccount } from '@/features/member/profile/changeAccount';
import {
  addPassSelector,
  addPassSetFirstName,
  addPassSetNoEmail,
} from '@/features/passes/addPass/addPassSlice';
import { CardReason } from '@/features/passes/devicePasses/cardServer';
import { registerPass } from '@/features/passes/devicePasses/registeredPassStore';
import { closeOverlayRequest } from '@/navigation/dormant/navigationSlice';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import type { SceneConfig } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { inputSelector } from '@/server/forms/inputSlice';
import { convertToServerForm } from '@/server/forms/serverForms';

import {
  addPassNavigateForwardRequest,
  type addPassAcceptRequest,
  type addPassValidateRequest,
} from './addPassStepActions';

const afterNumber = (hasFirstName: boolean) =>
  hasFirstName ? scenes.getAddPassValidateScene() : scenes.getAddPassAcceptScene();

/** Maps each screen to the next step. */
const steps: Partial<Record<string, (hasFirstName: boolean) => SceneConfig>> = {
  ADD_PASS_VISUAL_ID_SCENE: afterNumber,
  SCAN_SEASON_PASS_SCENE: afterNumber,
  ADD_PASS_VALIDATE_SCENE: () => scenes.getAddPassAcceptScene(),
  ADD_PASS_ACCEPT_SCENE: () => scenes.getMitVeloraScene(),
};

function* navigateForward() {
  const { hasFirstName } = yield* appSelect(addPassSelector.flow);
  const next = steps[navigationService.getCurrentRoute().name]?.(hasFirstName);
  if (next) yield* put(appLinkRequest(next));
}

function* validatePass({ values }: ReturnType<typeof addPassValidateRequest>) {
  const { Form } = convertToServerForm(values, yield* appSelect(inputSelector.inputModel));
  yield* put(addPassSetFirstName(Form['FirstName'] as string));
  yield* put(addPassNavigateForwardRequest());
}

/** Registers a card on the phone while the user is not logged in. */
function* noLoginAddPass(card: { visualId: string; firstName: string }) {
  // Go back only for a wrong name: the user can correct it on the previous screen.
  const pass = yield* registerPass(card, (reason) => reason === CardReason.WrongName);
  if (!pass) return;
  yield* put(addPassSetNoEmail(!pass.email));
  yield* put(addPassNavigateForwardRequest());
}

function* acceptPass({ didAccept }: ReturnType<typeof addPassAcceptRequest>) {
  if (!didAccept) {
    yield* put(closeOverlayRequest());
    return;
  }
  const visualId = (yield* appSelect(addPassSelector.visualId)) ?? '';
  const firstName = (yield* appSelect(addPassSelector.firstName)) ?? '';
  if (!(yield* appSelect(mitVeloraSelector.isLoggedIn))) {
    yield* call(noLoginAddPass, { visualId, firstName });
    return;
  }
  const answer = yield* changeAccount(
    '/MitVelora/MitVeloraPassApp/AddPass',
    { VisualId: visualId, FirstName: firstName },
    (state) => Boolean(mitVeloraSelector.passes(state)?.some((pass) => pass.visualId === visualId)),
  );
  if (answer.ok) {
    trackAddPass();
    yield* put(addPassNavigateForwardRequest());
  } else if (answer.errorCode === CardReason.WrongName) yield* put(popRequest());
}

export const addPassStepSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof addPassNavigateForwardRequest>>(
    'ADD_PASS_NAVIGATE_FORWARD_REQUEST',
    navigateForward,
  ),
  takeLatest(
    'ADD_PASS_VALIDATE_REQUEST',
    showSpinner(catchErrorAndAlert(validatePass, 'Failed add pass validate')),
  ),
  takeLatest(
    'ADD_PASS_ACCEPT_REQUEST',
    showSpinner(catchErrorAndAlert(acceptPass, 'Failed add pass accept')),
  ),
];
