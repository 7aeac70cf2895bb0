import { Keyboard } from 'react-native';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';

import { SHOW_PASS_OVERLAY, type showPassOverlay } from './passOverlaySlice';

/** The overlay needs the room of the keyboard. */

function* makeRoom() {
  Keyboard.dismiss();
}

export const passOverlaySagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof showPassOverlay>>(SHOW_PASS_OVERLAY, makeRoom),
];
