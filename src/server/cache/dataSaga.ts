import { all, call, delay, fork, join, race, type SagaGenerator } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { SECOND } from '@/core/time/durations';

import { dataGroups, type Answers, type DataGroup, type GroupRequest } from './dataGroup';
import type { DataGroupName, DataName } from './dataNames';
import { shouldFetchData, shouldLoadInForeground, type DataType } from './dataType';
import { setDataTypeLastVersionReceived } from './dataTypeVersionHistory';
import { thisRun } from './thisRun';

export type DataRunFlags = Partial<Record<DataName, boolean>> & {
  /** The lists of the park alone, without the visitor's own data. */
  refresh?: boolean;
  /** Asks for nothing and shows everything that the phone holds anew. */
  resetup?: boolean;
};

/** The app does not open without what these hold; the programme may come later. */
const requiredGroups = ['main', 'registeredPasses', 'device', 'profile', 'loyalty'] as const;

/** Long enough to matter for the page's next picture. */
const FRAME = 16;

function* show(type: DataType) {
  thisRun().typesShown.add(type.name);
  yield* call(type.setup);
}

/** One broken type costs only itself. Gives whether the step worked. */
function* attempt(type: DataType, step: () => unknown) {
  try {
    yield* call(step);
    return true;
  } catch (error) {
    console.log('Data mapping error', type.name, error);
    return false;
  }
}

function* receiveType(type: DataType, answer: unknown) {
  const receive = type.receive as (answer: unknown) => SagaGenerator<number | undefined>;
  const updated = yield* call(receive, answer);
  if (!updated) return;
  yield* show(type);
  setDataTypeLastVersionReceived(type.name);
  type.lastUpdated.set(updated);
}

function* receiveAll(types: DataType[], answers: Answers) {
  let drawn = Date.now();
  for (const type of types) {
    const answer = answers[type.name];
    if (answer !== undefined) {
      const isRead = yield* attempt(type, () => receiveType(type, answer));
      const { listsUnread } = thisRun();
      if (isRead) listsUnread.delete(type.name);
      else listsUnread.add(type.name);
    }
    // A long reply must not hold up the page.
    if (Date.now() - drawn < FRAME) continue;
    yield* delay(0);
    drawn = Date.now();
  }
}

/** A request without an answer for so long is late: the app goes on with what the phone holds. */
export const SILENCE = 5 * SECOND;

function* ask({ request }: DataGroup, about: GroupRequest) {
  try {
    yield* call(request, about);
  } catch (error) {
    console.log('Fetch data error', error);
  }
}

function* runGroup(name: DataGroupName, flags: DataRunFlags) {
  const group = dataGroups.get()[name];
  const { types } = group;
  try {
    const due = types.filter((type) => shouldFetchData(type, flags));
    const asking =
      due.length > 0 && !flags.resetup
        ? yield* fork(ask, group, {
            due,
            flags,
            inFull: due.some((type) => !thisRun().typesShown.has(type.name)),
            receive: (answers: Answers) => receiveAll(due, answers),
          })
        : undefined;
    if (asking) yield* race({ answered: join(asking), late: delay(SILENCE) });
    for (const type of types) {
      if (flags.resetup || !thisRun().typesShown.has(type.name))
        yield* attempt(type, () => show(type));
    }
    if (asking) yield* join(asking);
  } finally {
    // Also when a newer load has put an end to this one: the keys are given out.
    persistentStorage.idCounter.set(persistentStorage.idCounter.get());
  }
}

/** One data run: asks for what is due, keeps what comes and shows what the phone holds. */
export function* dataSaga(flags: DataRunFlags = {}) {
  const names: DataGroupName[] = flags.refresh
    ? ['main']
    : (Object.keys(dataGroups.get()) as DataGroupName[]);
  yield* all(names.map((name) => call(runGroup, name, flags)));
}

/** Runs some groups alone, one after the other. */
export function* resetDataSagas(names: DataGroupName[], flags: DataRunFlags = {}) {
  for (const name of names) yield* call(runGroup, name, flags);
}

/** Some data has to come before the app may be seen. */
export const shouldShowLoadingScene = () =>
  requiredGroups.some((name) => dataGroups.get()[name].types.some(shouldLoadInForeground));

/** After a run: what the app cannot open without, one name for each group that lacks any. */
export function needsRequiredData() {
  const missing = requiredGroups.flatMap(
    (name) => dataGroups.get()[name].types.find(shouldLoadInForeground)?.name ?? [],
  );
  return {
    hasMissingData: missing.length > 0,
    missingDataList: missing.map((name) => `[${name}-res:false-dt:true]`),
  };
}
