import type { SagaGenerator } from 'typed-redux-saga';

import { createConnection } from '@/core/store/connection';

import type { DataGroupName } from './dataNames';
import type { DataFlags, DataType } from './dataType';

/** The server's answers, by data name. */
export type Answers = Partial<Record<string, unknown>>;

type GroupRequest = {
  due: DataType[];
  flags: DataFlags;
  /**
   * True when a due type has not been shown since the app started: then complete lists are needed.
   */
  inFull: boolean;
  /** Passes each due type its answer. */
  receive: (answers: Answers) => SagaGenerator<void>;
};

/** Data types that are fetched in one request. Their failures are not shown to the visitor. */
export type DataGroup = {
  types: DataType[];
  request: (ask: GroupRequest) => SagaGenerator<unknown>;
};

/** All data requests, in the order in which they start. */
export const dataGroups = createConnection<Record<DataGroupName, DataGroup>>('The data groups');
