import { act, fireEvent } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { mainSelector } from '@/core/start/mainSlice';
import { LottieErrorModal } from '@/ui/alerts/LottieErrorModal';

import {
  showAlertWith2Actions,
  showAlertWithOkAction,
  showAlertWithOkActionWithPromise,
  showDefaultError,
  showErrorRawText,
} from './alerts';
import { getErrorModalToShowFromErrorCode } from './errorModals';

function open() {
  const app = createTestApp();
  const screen = app.render(<LottieErrorModal />);
  const buttons = () => screen.queryAllByRole('button').map((button) => button.textContent);
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
  return { ...app, screen, buttons, press };
}

test('an error says what happened and closes when its button is pressed', () => {
  const { getText, screen, buttons, press } = open();
  act(() => showDefaultError(getText));
  expect(screen.getByText(getText('ErrorTitleGeneric'))).toBeTruthy();
  expect(screen.getByText(getText('ErrorTextGeneric'))).toBeTruthy();
  expect(buttons()).toEqual(['OK']);
  press('OK');
  expect(screen.queryByText(getText('ErrorTitleGeneric'))).toBeNull();
});

test('cancel is the first button of a question, and the second where a flow waits for the answer', async () => {
  const { getText, buttons, press } = open();
  act(() =>
    showAlertWithOkAction(getText, 'ErrorTitleGeneric', 'ErrorTextGeneric', 'Ok', 'Cancel'),
  );
  expect(buttons()).toEqual(['ANNULLER', 'OK']);

  const ask = (swap: boolean) =>
    showAlertWithOkActionWithPromise(
      getText,
      'ErrorTitleGeneric',
      'ErrorTextGeneric',
      'Ok',
      'Cancel',
      swap,
    ).then(
      () => 'yes',
      () => 'no',
    );
  let answer: Promise<string> | undefined;
  act(() => void (answer = ask(false)));
  expect(buttons()).toEqual(['OK', 'ANNULLER']);
  press('OK');
  expect(await answer).toBe('yes');

  act(() => void (answer = ask(true)));
  expect(buttons()).toEqual(['ANNULLER', 'OK']);
  press('ANNULLER');
  expect(await answer).toBe('no');
  expect(buttons()).toEqual([]);
});

test.each([
  ['a question that another alert replaces counts as refused', 'Cancel', 'no'],
  ['a message that another alert replaces counts as read', null, 'yes'],
] as const)('%s', async (_, cancelId, expected) => {
  const { getText } = createTestApp();
  const answer = showAlertWithOkActionWithPromise(
    getText,
    'ErrorTitleGeneric',
    'ErrorTextGeneric',
    'Ok',
    cancelId,
  ).then(
    () => 'yes',
    () => 'no',
  );
  showErrorRawText(getText, 'Noget andet');
  expect(await answer).toBe(expected);
});

test('an alert that is opened by a button of another alert stays open', () => {
  const { getText, screen, press, store } = open();
  act(() =>
    showAlertWith2Actions(
      getText,
      'ErrorTitleGeneric',
      'ErrorTextGeneric',
      'Ok',
      () => showErrorRawText(getText, 'Og så dette'),
      'Cancel',
      undefined,
    ),
  );
  press('OK');
  expect(screen.getByText('Og så dette')).toBeTruthy();
  press('OK');
  expect(mainSelector.showErrorModal(store.getState()).show).toBe(false);
});

test('only the two known error codes choose an animation', () => {
  expect([0, 4, 1, '4', undefined].map(getErrorModalToShowFromErrorCode)).toEqual([
    'WRONG_COMBINATION',
    'TOO_MANY_ATTEMPTS',
    'GENERIC',
    'GENERIC',
    'GENERIC',
  ]);
});
