import type { SagaGenerator } from 'typed-redux-saga';

import { createConnection } from '@/core/store/connection';

import type { DataGroupName } from './dataNames';
import type { DataFlags, DataType } from './dataType';

/** Answers by data name. */
export type Answers = Partial<Record<string, unknown>>;

export type GroupRequest = {
  due: DataType[];
  flags: DataFlags;
  /** Some due type has shown nothing yet in this process: only complete lists will do. */
  inFull: boolean;
  /** Gives each due type its answer. */
  receive: (answers: Answers) => SagaGenerator<void>;
};

/** Data types that travel in one request. No failure of theirs reaches the visitor. */
export type DataGroup = {
  types: DataType[];
  request: (ask: GroupRequest) => SagaGenerator<unknown>;
};

/** All requests for data, in the order in which a data run starts them. */
export const dataGroups = createConnection<Record<DataGroupName, DataGroup>>('The data groups');
