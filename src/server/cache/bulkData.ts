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

/** Ask only for changes after this time. Undefined when one of the lists must come in full. */
function changesSince(asked: DataType[]): string | undefined {
  const times = asked.map(
    (type) => (type.lastUpdated.get() && thisRun().serverTimes.get(timeKey(type))) || 0,
  );
  const earliest = Math.min(...times);
  return earliest ? new Date(earliest).toUTCString() : undefined;
}

/**
 * Chooses what to ask for: the lists named in `flags` or due in a group, or all due lists in full.
 */
export function chooseLists(types: DataType[], due: DataType[], flags: DataFlags, inFull: boolean) {
  if (inFull || persistentStorage.reloadOnStartup.get()) return { asked: due, query: {} };
  const named = Object.keys(flags)
    .filter((name) => flags[name])
    .flatMap((name) => due.filter((type) => type.name === name));
  const asked = named.length > 0 ? named : due;
  const isWholeGroup = named.length === 0 && due.length === types.length;
  const dataTypes = isWholeGroup ? undefined : asked.map(({ name }) => name).join(',');
  return { asked, query: { dataTypes, lastUpdated: changesSince(asked) } };
}
