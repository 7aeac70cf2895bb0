import { persistentStorage } from '@/core/storage/persistentStorage';
import { parseDate } from '@/core/time/dates';
import { dataSource } from '@/server/requests/serverApi';

import type { AppDataWire } from './appDataWire';
import type { DataFlags, DataType } from './dataType';
import { thisRun } from './thisRun';

const timeKey = ({ name }: DataType) => `${dataSource()} ${name}`;

function isEmptyIn(reply: AppDataWire, name: string): boolean {
  const answer = reply[name as keyof AppDataWire];
  return typeof answer === 'object' && answer?.Data?.length === 0;
}

/** Remembers how new each list is: all lists in a reply are as new as the newest change in it. */
export function noteServerTimes(asked: DataType[], reply: AppDataWire) {
  const times = Object.values(reply).map((answer) =>
    answer && typeof answer === 'object' ? Number(parseDate(answer.LastUpdatedUtc)) : 0,
  );
  const newest = Math.max(0, ...times);
  const { listsEmpty, listsUnread, serverTimes } = thisRun();
  for (const type of newest ? asked : []) {
    // An empty list may be a mistake of the server, so ask for it in full once more.
    const isNewlyEmpty = isEmptyIn(reply, type.name) && !listsEmpty.has(type.name);
    if (isNewlyEmpty) listsEmpty.add(type.name);
    // Ask again for lists that could not be read.
    if (isNewlyEmpty || listsUnread.has(type.name)) serverTimes.delete(timeKey(type));
    else serverTimes.set(timeKey(type), newest);
  }
}

/** The server's time of the phone's list. 0 if the list must come in full. */
const knownTime = (type: DataType) =>
  (type.lastUpdated.get() && thisRun().serverTimes.get(timeKey(type))) || 0;

/**
 * Chooses what to ask for: the lists named in `flags` or due in a group, or all due lists in full.
 * Lists that must come in full have a request of their own, so that the others need not.
 */
export function chooseLists(types: DataType[], due: DataType[], flags: DataFlags, inFull: boolean) {
  // Without names the server sends all lists, also those that it does not find by name: the app cannot
  // open without some of them. Only the events, a group with a single list, are always asked for by name.
  const namesOf = (asked: DataType[], isAll: boolean) =>
    isAll && types.length > 1 ? undefined : asked.map(({ name }) => name).join(',');
  if (inFull || persistentStorage.reloadOnStartup.get()) {
    return [{ asked: due, query: { dataTypes: namesOf(due, true) }, isWholeGroup: true }];
  }
  const named = Object.keys(flags)
    .filter((name) => flags[name])
    .flatMap((name) => due.filter((type) => type.name === name));
  const wanted = named.length > 0 ? named : due;
  const isWholeGroup = named.length === 0 && (flags['all'] || due.length === types.length);
  return [wanted.filter(knownTime), wanted.filter((type) => !knownTime(type))]
    .filter(({ length }) => length > 0)
    .map((asked) => {
      const dataTypes = namesOf(asked, isWholeGroup && asked.length === due.length);
      const earliest = Math.min(...asked.map(knownTime));
      const lastUpdated = earliest ? new Date(earliest).toUTCString() : undefined;
      return { asked, query: { dataTypes, lastUpdated }, isWholeGroup };
    });
}
