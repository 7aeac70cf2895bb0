import type { Action } from '@reduxjs/toolkit';
import { act, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { addSpinnerWithId, removeSpinnerWithId } from '@/core/sagas/spinnersSlice';
import { hideErrorModal, showErrorModal } from '@/core/start/mainSlice';

import { SpinnerOverlay } from './SpinnerOverlay';

test('the busy overlay stays until the last saga has finished, and is hidden by an error alert', () => {
  const { store, render } = createTestApp();
  render(<SpinnerOverlay />);
  const isShownAfter = (action: Action) => {
    act(() => void store.dispatch(action));
    return screen.queryByRole('progressbar') !== null;
  };
  expect(isShownAfter(addSpinnerWithId('1'))).toBe(true);
  expect(isShownAfter(addSpinnerWithId('2'))).toBe(true);
  expect(isShownAfter(removeSpinnerWithId('1'))).toBe(true);
  expect(isShownAfter(showErrorModal({ show: true }))).toBe(false);
  expect(isShownAfter(hideErrorModal())).toBe(true);
  expect(isShownAfter(removeSpinnerWithId('2'))).toBe(false);
});
