import type { GetText } from '@/core/language/getText';
import type { TextId } from '@/core/language/textIds';
import { hideErrorModal, showErrorModal, type ErrorModalButton } from '@/core/start/mainSlice';
import { dispatchToStore } from '@/core/store/storeAccess';

import type { ErrorModalKind } from './errorModals';

type Action = () => void;

/** Releases whoever waits for the alert on screen, when another alert takes its place. */
let release: Action | undefined;

function show(
  title: string,
  text: string,
  buttons: ErrorModalButton[],
  errorModalToShow: ErrorModalKind,
  onReplaced?: Action,
) {
  const releaseReplaced = release;
  release = onReplaced;
  dispatchToStore(showErrorModal({ show: true, title, text, buttons, errorModalToShow }));
  releaseReplaced?.();
}

export const hideAlert = () => void dispatchToStore(hideErrorModal());

/** A text that is final already, such as the server's own reason. */
export function showErrorRawText(
  getText: GetText,
  text: string,
  action?: Action,
  kind: ErrorModalKind = 'GENERIC',
) {
  show(getText('ErrorTitleGeneric'), text, [{ text: getText('Ok'), onPress: action }], kind);
}

export const showError = (
  getText: GetText,
  textId: TextId,
  action?: Action,
  kind?: ErrorModalKind,
) => showErrorRawText(getText, getText(textId), action, kind);

export const showDefaultError = (getText: GetText, action?: Action) =>
  showError(getText, 'ErrorTextGeneric', action);

export function showErrorTitleText(
  getText: GetText,
  titleId: TextId | undefined,
  textId: TextId,
  action?: Action,
  kind: ErrorModalKind = 'GENERIC',
) {
  const buttons = [{ text: getText('Ok'), onPress: action }];
  show(getText(titleId ?? 'ErrorTitleGeneric'), getText(textId), buttons, kind);
}

/** Resolves when "Ok" is pressed or another alert takes this one's place. */
export const showErrorTitleTextWithPromise = (
  getText: GetText,
  titleId: TextId | undefined,
  textId: TextId,
  kind: ErrorModalKind = 'GENERIC',
) =>
  showAlertWithOkActionWithPromise(
    getText,
    titleId ?? 'ErrorTitleGeneric',
    textId,
    'Ok',
    null,
    false,
    kind,
  );

/** The cancel button stands before the OK button. */
export function showAlertWithOkAction(
  getText: GetText,
  titleId: TextId | undefined,
  textId: TextId,
  okId: TextId = 'Ok',
  cancelId?: TextId | null,
  action?: Action,
  kind: ErrorModalKind = 'GENERIC',
) {
  const ok = { text: getText(okId), onPress: action };
  const buttons = cancelId ? [{ text: getText(cancelId) }, ok] : [ok];
  show(getText(titleId), getText(textId), buttons, kind);
}

/**
 * Resolves on OK and rejects on cancel. When another alert takes its place, a question counts as
 * cancelled and a mere message as read.
 */
export function showAlertWithOkActionWithPromise(
  getText: GetText,
  titleId: TextId,
  textId: TextId,
  okId?: TextId | null,
  cancelId?: TextId | null,
  swapButtons = false,
  kind: ErrorModalKind = 'GENERIC',
): Promise<void> {
  return new Promise((resolve, reject) => {
    const settle = (answer: Action) => () => {
      release = undefined;
      answer();
      hideAlert();
    };
    const buttons: ErrorModalButton[] = [];
    if (okId) buttons.push({ text: getText(okId), onPress: settle(resolve) });
    if (cancelId) buttons.push({ text: getText(cancelId), onPress: settle(() => reject()) });
    const [first, ...others] = buttons;
    show(
      getText(titleId),
      getText(textId),
      swapButtons && first ? [...others, first] : buttons,
      kind,
      () => (cancelId ? reject() : resolve()),
    );
  });
}

export function showAlertWith2Actions(
  getText: GetText,
  titleId: TextId,
  textId: TextId,
  firstId: TextId,
  firstAction: Action | undefined,
  secondId: TextId,
  secondAction: Action | undefined,
  kind: ErrorModalKind = 'GENERIC',
) {
  const buttons = [
    { text: getText(firstId), onPress: firstAction },
    { text: getText(secondId), onPress: secondAction },
  ];
  show(getText(titleId), getText(textId), buttons, kind);
}
