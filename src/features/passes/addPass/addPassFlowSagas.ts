import { put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

import type { startAddPassRequest } from './addPassActions';
import { addPassResetFlow } from './addPassSlice';

function* startAddPass({ doScan }: ReturnType<typeof startAddPassRequest>) {
  yield* put(addPassResetFlow(doScan));
  const { getScanSeasonPassScene, getAddPassVisualIdScene } = scenes;
  yield* put(appLinkRequest((doScan ? getScanSeasonPassScene : getAddPassVisualIdScene)()));
}

export const addPassFlowSagas: SagaGroup = () => [
  takeLatest('START_ADD_PASS_REQUEST', startAddPass),
];
