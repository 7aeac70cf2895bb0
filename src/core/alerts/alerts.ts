import { whenNewsMayOpen } from '@/core/interruptions/interruptions';
import type { TextId } from '@/core/language/textIds';
import { textSelector } from '@/core/language/textSlice';
import { hideErrorModal, showErrorModal, type ErrorModalButton } from '@/core/start/mainSlice';
import { dispatchToStore, getStoreState } from '@/core/store/storeAccess';
import { perRun } from '@/platform/perRun';

import type { ErrorModalKind } from './errorModals';

type Action = () => void;

const thisRun = perRun<{
  /** Resolves the promise of the alert on screen when another alert replaces it. */
  release?: Action;
}>(() => ({}));

function show(
  title: string,
  text: string,
  buttons: ErrorModalButton[],
  errorModalToShow: ErrorModalKind,
  onReplaced?: Action,
) {
  const releaseReplaced = thisRun().release;
  thisRun().release = onReplaced;
  dispatchToStore(showErrorModal({ show: true, title, text, buttons, errorModalToShow }));
  releaseReplaced?.();
}

export const hideAlert = () => void dispatchToStore(hideErrorModal());

type AlertTexts = {
  /** Without a title the alert says "That didn’t work": give one when the news is good. */
  title?: TextId;
  /** A text id, or `{ raw }` for a finished text, such as the reason that the server sent. */
  text: TextId | { raw: string };
  animation?: ErrorModalKind;
};

const getTexts = ({ title = 'ErrorTitleGeneric', text }: AlertTexts) => {
  const getText = textSelector.getText(getStoreState());
  return {
    getText,
    title: getText(title),
    text: typeof text === 'string' ? getText(text) : text.raw,
  };
};

/** Shows a message with one button. Resolves when the user has read it, or another alert replaces it. */
export function showAlert(alert: AlertTexts & { ok?: TextId; onOk?: Action }): Promise<void> {
  const { getText, title, text } = getTexts(alert);
  return new Promise((resolve) => {
    const close = () => {
      thisRun().release = undefined;
      alert.onOk?.();
      resolve();
    };
    const buttons = [{ text: getText(alert.ok ?? 'Ok'), onPress: close }];
    show(title, text, buttons, alert.animation ?? 'GENERIC', resolve);
  });
}

/**
 * Shows a message that nobody waits for, such as news about an earlier purchase. It must not cover a
 * code that the visitor shows to somebody.
 */
export async function showAlertLater(alert: Parameters<typeof showAlert>[0]) {
  await whenNewsMayOpen();
  await showAlert(alert);
}

/** Asks a question. Resolves with false on cancel, and when another alert replaces the question. */
export function ask(
  alert: AlertTexts & { ok: TextId; cancel: TextId; cancelFirst?: boolean },
): Promise<boolean> {
  const { getText, title, text } = getTexts(alert);
  return new Promise((resolve) => {
    const answer = (isOk: boolean) => () => {
      thisRun().release = undefined;
      resolve(isOk);
      hideAlert();
    };
    const ok = { text: getText(alert.ok), onPress: answer(true) };
    const cancel = { text: getText(alert.cancel), onPress: answer(false) };
    const buttons = alert.cancelFirst ? [cancel, ok] : [ok, cancel];
    show(title, text, buttons, alert.animation ?? 'GENERIC', () => resolve(false));
  });
}

/** Offers several actions. When another alert replaces this one, none of them is carried out. */
export function showChoice({
  choices,
  ...alert
}: AlertTexts & { choices: { text: TextId; onPress: Action }[] }) {
  const { getText, title, text } = getTexts(alert);
  const buttons = choices.map((choice) => ({ ...choice, text: getText(choice.text) }));
  show(title, text, buttons, alert.animation ?? 'GENERIC');
}
