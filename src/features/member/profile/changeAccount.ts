import type { SagaGenerator } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { changeOnServer, type ChangeOptions } from '@/server/requests/changeOnServer';
import type { Parameters } from '@/server/requests/serverApi';
import type { Answer } from '@/server/requests/serverRequests';

import { accountRecord, keepAccount } from './accountRecord';
import type { ProfileReplyWire } from './profileWire';

/**
 * Changes the account on the server, and shows it. If the answer is lost, `isDone` tells from the
 * account whether the change was made. After a failure the member has seen the reason.
 */
export const changeAccount = <Reply extends ProfileReplyWire = ProfileReplyWire>(
  path: string,
  data: Parameters | null,
  isDone: (state: AppState, before: AppState) => boolean,
  options: ChangeOptions<Reply> = {},
): SagaGenerator<Answer<Reply | null | undefined>> =>
  changeOnServer<Reply, ProfileReplyWire | null | undefined>(path, data, {
    record: accountRecord,
    keep: keepAccount,
    isDone,
    ...options,
  });
