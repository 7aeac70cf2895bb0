import { getCurrentLanguage } from '@/core/language/languageService';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { parseDate } from '@/core/time/dates';
import { getServerUrl } from '@/server/requests/serverApi';

import type { AppDataWire } from './appDataWire';
import type { DataFlags, DataType } from './dataType';
import { thisRun } from './thisRun';

/** Lists of another server or language are other lists. */
export const dataSource = () => `${getServerUrl()} ${getCurrentLanguage()}`;

const timeKey = ({ name }: DataType) => `${dataSource()} ${name}`;

/** The server made the reply after the newest change in it: all that was asked for is as new. */
export function noteServerTimes(asked: DataType[], reply: AppDataWire) {
  const times = Object.values(reply).map((answer) =>
    answer && typeof answer === 'object' ? Number(parseDate(answer.LastUpdatedUtc)) : 0,
  );
  const newest = Math.max(0, ...times);
  const { listsUnread, serverTimes } = thisRun();
  for (const type of newest ? asked : []) {
    // What could not be taken in is asked for again.
    if (listsUnread.has(type.name)) serverTimes.delete(timeKey(type));
    else serverTimes.set(timeKey(type), newest);
  }
}

/** The time after which changes are wanted; none when some list has to come whatever its age. */
function changesSince(asked: DataType[]): string | undefined {
  const times = asked.map(
    (type) => (type.lastUpdated.get() && thisRun().serverTimes.get(timeKey(type))) || 0,
  );
  const earliest = Math.min(...times);
  return earliest ? new Date(earliest).toUTCString() : undefined;
}

/** What to ask for: the named or due lists of a group, or all there are in full. */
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
