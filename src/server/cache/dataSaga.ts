import { all, call, delay, fork, join, race, type SagaGenerator } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { SECOND } from '@/core/time/durations';
import {
  endRequest,
  isBehind,
  isNewest,
  isOnItsWay,
  noteShown,
  startRequest,
  type Moment,
} from '@/server/requests/answerOrder';

import { dataGroups, type Answers, type DataGroup } from './dataGroup';
import type { DataGroupName, DataName } from './dataNames';
import { shouldFetchData, shouldLoadInForeground, type DataType } from './dataType';
import { setDataTypeLastVersionReceived } from './dataTypeVersionHistory';
import { thisRun } from './thisRun';

export type DataRunFlags = Partial<Record<DataName, boolean>> & {
  /** Asks only for the park's lists, not for the visitor's own data. */
  refresh?: boolean;
  /** Asks for all lists, also new ones. The server sends those that have changed. */
  all?: boolean;
  /** Asks for nothing; puts all stored data into the store again. */
  resetup?: boolean;
};

/** The time that a browser has to draw one frame. */
const FRAME_MS = 16;

function* show(type: DataType) {
  thisRun().typesShown.add(type.name);
  yield* call(type.setup);
}

/**
 * Runs a step for one data type, so that an error does not stop the others. Returns whether it
 * worked.
 */
function* tryStep(type: DataType, step: () => unknown) {
  try {
    yield* call(step);
    return true;
  } catch (error) {
    console.log('Data mapping error', type.name, error);
    return false;
  }
}

function* receiveType(type: DataType, answer: unknown, start: Moment) {
  const receive = type.receive as (answer: unknown) => SagaGenerator<number | undefined>;
  const updated = yield* call(receive, answer);
  if (!updated) return;
  noteShown(type.name, start);
  yield* show(type);
  setDataTypeLastVersionReceived(type.name);
  type.lastUpdated.set(updated);
}

/** Shows what is new in a reply. Returns the types whose answer is older than a change. */
function* receiveAll(types: DataType[], answers: Answers, start: Moment) {
  const ignored: DataType[] = [];
  let drawn = Date.now();
  for (const type of types) {
    const answer = answers[type.name];
    if (answer !== undefined && !isNewest(type.name, start)) ignored.push(type);
    else if (answer !== undefined) {
      const isRead = yield* tryStep(type, () => receiveType(type, answer, start));
      const { listsUnread } = thisRun();
      if (isRead) listsUnread.delete(type.name);
      else listsUnread.add(type.name);
    }
    // Let the screen update while a long reply is processed.
    if (Date.now() - drawn < FRAME_MS) continue;
    yield* delay(0);
    drawn = Date.now();
  }
  return ignored;
}

/** After this time without an answer, the app continues with the stored data. */
export const LATE_AFTER_MS = 5 * SECOND;

/**
 * Requests the due types of a group, and returns whether the server has answered. Types whose answer
 * came too late are requested again, unless another request will bring them.
 */
function* ask(group: DataGroup, due: DataType[], flags: DataRunFlags): SagaGenerator<boolean> {
  const names = due.map(({ name }) => name);
  const start = startRequest(...names);
  let ignored: DataType[] | undefined;
  function* receive(answers: Answers) {
    ignored = yield* receiveAll(due, answers, start);
  }
  const inFull = due.some((type) => !thisRun().typesShown.has(type.name));
  try {
    yield* call(group.request, { due, flags, inFull, receive });
  } catch (error) {
    console.log('Fetch data error', error);
  } finally {
    endRequest(...names);
    // Also after a newer load has cancelled this one.
    for (const { name, isList } of ignored ? [] : due) {
      if (isList) thisRun().listsLost.set(name, start.source);
    }
  }
  const isMissing = ({ name }: DataType) => isBehind(name) && !isOnItsWay(name);
  const missing = ignored?.filter((type) => isMissing(type) && shouldFetchData(type, flags)) ?? [];
  return missing.length > 0 ? yield* call(ask, group, missing, flags) : ignored !== undefined;
}

function* runGroup(name: DataGroupName, flags: DataRunFlags): SagaGenerator<boolean> {
  const group = dataGroups.get()[name];
  const { types } = group;
  try {
    const due = types.filter((type) => shouldFetchData(type, flags));
    const request =
      due.length > 0 && !flags.resetup ? yield* fork(ask, group, due, flags) : undefined;
    if (request) yield* race({ answered: join(request), late: delay(LATE_AFTER_MS) });
    for (const type of types) {
      if (flags.resetup || !thisRun().typesShown.has(type.name))
        yield* tryStep(type, () => show(type));
    }
    return request ? yield* join(request) : true;
  } finally {
    // Saves the counter of the records' keys, also after a cancelled run, which has used some.
    persistentStorage.idCounter.set(persistentStorage.idCounter.get());
  }
}

/** Fetches all data that is due, stores it, and puts it into the store for the screens. */
export function* dataSaga(flags: DataRunFlags = {}) {
  const names: DataGroupName[] = flags.refresh
    ? ['main']
    : (Object.keys(dataGroups.get()) as DataGroupName[]);
  yield* all(names.map((name) => call(runGroup, name, flags)));
}

/** Runs only some groups, one after the other. Returns whether the server has answered all of them. */
export function* resetDataSagas(
  names: DataGroupName[],
  flags: DataRunFlags = {},
): SagaGenerator<boolean> {
  let isAnswered = true;
  for (const name of names) isAnswered = (yield* call(runGroup, name, flags)) && isAnswered;
  return isAnswered;
}

/** Returns what is still missing before the app can open: one name for each incomplete group. */
export function needsRequiredData() {
  const missing = Object.values(dataGroups.get()).flatMap(
    ({ types }) => types.find(shouldLoadInForeground)?.name ?? [],
  );
  return {
    hasMissingData: missing.length > 0,
    missingDataList: missing.map((name) => `[${name}-res:false-dt:true]`),
  };
}

/** Whether the app must wait for data before it can be shown. */
export const shouldShowLoadingScene = () => needsRequiredData().hasMissingData;
