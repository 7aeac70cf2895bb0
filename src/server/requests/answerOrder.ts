import { perRun } from '@/platform/perRun';

import { dataSource } from './serverApi';

/**
 * Answers can arrive in another order than their requests were sent, and must not undo what is newer.
 * So requests and changes are numbered in the order in which they happen.
 */
const thisRun = perRun(() => ({
  latest: 0,
  records: new Map<string, Known>(),
  source: '',
  /** When the app changed to another server or language: earlier answers have the wrong texts. */
  sourceChanged: 0,
}));

type Known = {
  /** When the server has last changed the record for the visitor. */
  changed: number;
  /** When the newest request that is still on its way started; otherwise 0. */
  asked: number;
  /** When the app asked for what it shows now. */
  shown: number;
};

function next(): number {
  const run = thisRun();
  if (run.source !== dataSource()) {
    run.source = dataSource();
    run.latest += 1;
    run.sourceChanged = run.latest;
  }
  run.latest += 1;
  return run.latest;
}

function known(name: string): Known {
  const { records } = thisRun();
  const record = records.get(name) ?? { changed: 0, asked: 0, shown: 0 };
  records.set(name, record);
  return record;
}

const lastChange = (name: string) => Math.max(known(name).changed, thisRun().sourceChanged);

/** Call this before asking for records, and pass the result to the functions below. */
export function startRequest(...names: string[]): number {
  const start = next();
  for (const name of names) known(name).asked = start;
  return start;
}

/** Call this when the server has changed a record, or may have: earlier answers are too old now. */
export function noteChange(name: string): number {
  known(name).changed = next();
  return known(name).changed;
}

/** Call this when a request has ended, also without an answer. */
export function endRequest(start: number, ...names: string[]) {
  for (const name of names) {
    if (known(name).asked === start) known(name).asked = 0;
  }
}

/** Whether the app has asked for the record and has no answer yet. */
export const isOnItsWay = (name: string) => known(name).asked > 0;

/** Whether an answer may replace the record: nothing newer is shown, and nothing was changed since. */
export function isNewest(name: string, start: number): boolean {
  next();
  return start > Math.max(lastChange(name), known(name).shown);
}

/** Call this when the app shows an answer. */
export function noteShown(name: string, start: number) {
  known(name).shown = Math.max(known(name).shown, start);
}

/** Whether the app does not show the last change yet. */
export const isBehind = (name: string) => known(name).shown < lastChange(name);

/** Whether the app does not show the last change yet, and no request on its way will bring it. */
export const mustAskAgain = (name: string) =>
  isBehind(name) && known(name).asked < lastChange(name);
