/*
 * Dismisses the keyboard whenever the overlay is requested; the reducer handles the same action
 * and sets the visibility itself.
 */
import { Keyboard } from 'react-native';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';

import { SHOW_PASS_OVERLAY, type showPassOverlay } from './passOverlaySlice';

/** The keyboard would cover the overlay. */
function* hideKeyboard() {
  Keyboard.dismiss();
}

export const passOverlaySagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof showPassOverlay>>(SHOW_PASS_OVERLAY, hideKeyboard),
];
