import { put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { appSelect } from '@/core/store/select';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import type { SceneConfig } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';

import type { startAddPassRequest, addPassNavigateForwardRequest } from './addPassActions';
import { addPassResetFlow, addPassSelector } from './addPassSlice';

function* startAddPass({ doScan }: ReturnType<typeof startAddPassRequest>) {
  yield* put(addPassResetFlow(doScan));
  const { getScanSeasonPassScene, getAddPassVisualIdScene } = scenes;
  yield* put(appLinkRequest((doScan ? getScanSeasonPassScene : getAddPassVisualIdScene)()));
}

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

export const addPassFlowSagas: SagaGroup = () => [
  takeLatest('START_ADD_PASS_REQUEST', startAddPass),
  takeLatest<ReturnType<typeof addPassNavigateForwardRequest>>(
    'ADD_PASS_NAVIGATE_FORWARD_REQUEST',
    navigateForward,
  ),
];
