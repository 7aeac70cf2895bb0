import { act, fireEvent } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { LottieErrorModal } from '@/ui/alerts/LottieErrorModal';

import { ask, showAlert, showChoice } from './alerts';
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
  act(() => void showAlert({ text: 'ErrorTextGeneric' }));
  expect(screen.getByText(getText('ErrorTitleGeneric'))).toBeTruthy();
  expect(screen.getByText(getText('ErrorTextGeneric'))).toBeTruthy();
  expect(buttons()).toEqual(['OK']);
  press('OK');
  expect(screen.queryByText(getText('ErrorTitleGeneric'))).toBeNull();
});

const question = { text: 'ErrorTextGeneric', ok: 'Ok', cancel: 'Cancel' } as const;

test('a question returns the answer, and cancel can be its first or second button', async () => {
  const { buttons, press } = open();
  let answer: Promise<boolean> | undefined;
  act(() => void (answer = ask(question)));
  expect(buttons()).toEqual(['OK', 'ANNULLER']);
  press('OK');
  expect(await answer).toBe(true);

  act(() => void (answer = ask({ ...question, cancelFirst: true })));
  expect(buttons()).toEqual(['ANNULLER', 'OK']);
  press('ANNULLER');
  expect(await answer).toBe(false);
  expect(buttons()).toEqual([]);
});

test('when another alert replaces them, a question counts as refused and a message as read', async () => {
  createTestApp();
  const answer = ask(question);
  void showAlert({ text: { raw: 'Noget andet' } });
  expect(await answer).toBe(false);

  const read = showAlert({ text: 'ErrorTextGeneric' });
  void showAlert({ text: { raw: 'Noget andet' } });
  await expect(read).resolves.toBeUndefined();
});

test('an alert that is opened by a button of another alert stays open', () => {
  const { screen, press, alert } = open();
  const onPress = () => void showAlert({ text: { raw: 'Og så dette' } });
  act(() => showChoice({ text: 'ErrorTextGeneric', choices: [{ text: 'Ok', onPress }] }));
  press('OK');
  expect(screen.getByText('Og så dette')).toBeTruthy();
  press('OK');
  expect(alert()).toBeUndefined();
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
