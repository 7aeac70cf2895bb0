import { getCurrentLanguage } from '@/core/language/languageService';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { parseDate } from '@/core/time/dates';
import { getServerUrl } from '@/server/requests/serverApi';

import type { AppDataWire } from './appDataWire';
import type { DataFlags, DataType } from './dataType';
import { thisRun } from './thisRun';

/** Identifies the server and language that lists belong to. */
export const dataSource = () => `${getServerUrl()} ${getCurrentLanguage()}`;

const timeKey = ({ name }: DataType) => `${dataSource()} ${name}`;

/**
 * Whether a list is empty for the first time since the app started. It may be a mistake of the
 * server, so the phone asks for it in full once more.
 */
function isNewlyEmpty(name: string, reply: AppDataWire): boolean {
  const answer = reply[name as keyof AppDataWire];
  const { listsEmpty } = thisRun();
  if (!answer || typeof answer !== 'object' || answer.Data?.length !== 0) return false;
  if (listsEmpty.has(name)) return false;
  listsEmpty.add(name);
  return true;
}

/** Remembers how new each list is: all lists in a reply are as new as the newest change in it. */
export function noteServerTimes(asked: DataType[], reply: AppDataWire) {
  const times = Object.values(reply).map((answer) =>
    answer && typeof answer === 'object' ? Number(parseDate(answer.LastUpdatedUtc)) : 0,
  );
  const newest = Math.max(0, ...times);
  const { listsUnread, serverTimes } = thisRun();
  for (const type of newest ? asked : []) {
    // Ask again for lists that could not be read.
    if (listsUnread.has(type.name) || isNewlyEmpty(type.name, reply)) {
      serverTimes.delete(timeKey(type));
    } else serverTimes.set(timeKey(type), newest);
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
