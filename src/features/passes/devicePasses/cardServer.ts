import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import type { TextId } from '@/core/language/textIds';
import type { RegisteredPassWire } from '@/features/passes/records/passWire';
import { popRequest } from '@/navigation/links/linkActions';
import { getCardServerUrl } from '@/server/requests/serverApi';
import { handleRequest } from '@/server/requests/serverRequests';

/** Why the card server does not do what it was asked. */
export const CardReason = { UnknownCard: 1, AlreadyHere: 6, UnknownKind: 7, WrongName: 8 } as const;

/** What each errand of the card server answers with when it is done. */
const doneBy = {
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

/** Whether the screen closes once the visitor has read why the errand failed. */
type GoesBack = (reason: number | undefined) => boolean;
const stays: GoesBack = () => false;

/** Waits until the visitor has read the reason. */
export function* explainCardError(reason?: number, goesBack = stays) {
  const textId = (reason ? `SCAN_MESSAGE_ERROR_${reason}` : 'SCAN_MESSAGE_ERROR') as TextId;
  yield* call(() => showAlert({ title: 'SCAN_MESSAGE_ERROR_TITLE', text: textId }));
  if (goesBack(reason)) yield* put(popRequest());
}

/** Gives the answer once the errand is done; else the visitor is told why it is not. */
export function* askCardServer(
  func: keyof typeof doneBy,
  query: Record<string, string | undefined>,
  goesBack = stays,
) {
  const reply = yield* handleRequest<CardReply>(
    `${getCardServerUrl()}/layouts/app/Pass.ashx`,
    'get',
    { query: { func, ...query }, silentErrors: true },
  );
  if (reply?.[doneBy[func]]) return reply;
  // Without an answer the alert names no reason, and nobody has to begin anew.
  yield* call(explainCardError, reply?.ReasonCode, reply ? goesBack : stays);
  return undefined;
}
