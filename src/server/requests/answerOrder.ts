import { useSyncExternalStore } from 'react';

import { perRun } from '@/platform/perRun';

import { dataSource } from './serverApi';

/**
 * Answers can arrive in another order than their requests were sent. So requests and changes are
 * numbered, and an answer replaces a record only if nothing newer is known about it.
 */
const thisRun = perRun(() => ({ latest: 0, records: new Map<string, Known>() }));

/** The source is the server and the language: an answer in the old language has the wrong texts. */
export type Moment = { number: number; source: string };

type Known = {
  /** The number of the last change. Answers to earlier requests lack it. */
  changed: number;
  /** When the app asked for what it shows now. */
  shown: Moment;
  /** How many requests for the record have not ended. */
  onTheirWay: number;
};

function now(): Moment {
  thisRun().latest += 1;
  return { number: thisRun().latest, source: dataSource() };
}

function known(name: string): Known {
  const { records } = thisRun();
  const record = records.get(name) ?? {
    changed: 0,
    shown: { number: 0, source: '' },
    onTheirWay: 0,
  };
  records.set(name, record);
  return record;
}

const listeners = new Set<() => void>();

function countRequests(names: string[], change: 1 | -1) {
  for (const name of names) known(name).onTheirWay += change;
  for (const listener of [...listeners]) listener();
}

/** Call this before a request, with the records that it asks for. */
export function startRequest(...names: string[]): Moment {
  countRequests(names, 1);
  return now();
}

/** Call this when the request has ended, also without an answer. */
export const endRequest = (...names: string[]) => countRequests(names, -1);

/** Whether the app has asked for the record and still waits for an answer. */
export const isOnItsWay = (name: string) => known(name).onTheirWay > 0;

function listen(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The same for a component. */
export const useIsOnItsWay = (name: string) => useSyncExternalStore(listen, () => isOnItsWay(name));

/** Whether the answer to a request may replace the record. */
export function isNewest(name: string, { number, source }: Moment): boolean {
  const { changed, shown } = known(name);
  return source === dataSource() && number > changed && number > shown.number;
}

/** Call this when the app shows an answer. Without `start`, answers to all earlier requests are old. */
export function noteShown(name: string, start = now()) {
  known(name).shown = start;
}

/** Call this when the server has changed a record, or may have, and the app does not show it yet. */
export function noteChange(name: string) {
  known(name).changed = now().number;
}

/** Whether the app does not show the last change, or shows the record in another language. */
export function isBehind(name: string): boolean {
  const { changed, shown } = known(name);
  return shown.number < changed || shown.source !== dataSource();
}
