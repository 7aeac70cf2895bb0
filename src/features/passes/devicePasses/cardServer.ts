import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import type { TextId } from '@/core/language/textIds';
import type { RegisteredPassWire } from '@/features/passes/records/passWire';
import { popRequest } from '@/navigation/links/linkActions';
import { getCardServerUrl } from '@/server/requests/serverApi';
import { handleRequest } from '@/server/requests/serverRequests';

/** Reason codes of the card server for a refused request. */
export const CardReason = { UnknownCard: 1, AlreadyHere: 6, UnknownKind: 7, WrongName: 8 } as const;

/** The field that is true in a successful reply, for each function of the card server. */
const successField = {
  requestRegister: 'CanRegister',
  registerinfo: 'CanRegister',
  delete: 'CanDelete',
  email: 'CanUpdate',
} as const;

type CardReply = Partial<RegisteredPassWire> & {
  CanRegister?: boolean;
  CanDelete?: boolean;
  CanUpdate?: boolean;
  ReasonCode?: number;
};

/** Decides by reason code whether to close the screen after the error alert. */
type GoesBack = (reason: number | undefined) => boolean;
const stays: GoesBack = () => false;

/** Shows the reason and waits until the user closes the alert. */
export function* explainCardError(reason?: number, goesBack = stays) {
  const textId = (reason ? `SCAN_MESSAGE_ERROR_${reason}` : 'SCAN_MESSAGE_ERROR') as TextId;
  const title = reason ? 'SCAN_MESSAGE_ERROR_TITLE' : 'ChangeUnclearTitle';
  yield* call(() => showAlert({ title, text: textId }));
  if (goesBack(reason)) yield* put(popRequest());
}

/** Returns the reply on success. Otherwise shows the reason and returns undefined. */
export function* askCardServer(
  func: keyof typeof successField,
  query: Record<string, string | undefined>,
  goesBack = stays,
) {
  const reply = yield* handleRequest<CardReply>(
    `${getCardServerUrl()}/layouts/app/Pass.ashx`,
    'get',
    { query: { func, ...query } },
  );
  if (reply?.[successField[func]]) return reply;
  // Without a reply (no connection) stay on the screen, so the user can try again.
  yield* call(explainCardError, reply?.ReasonCode, reply ? goesBack : stays);
  return undefined;
}
