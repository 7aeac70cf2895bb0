import { getCurrentLanguage } from '@/core/language/languageService';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { parseDate } from '@/core/time/dates';
import { getServerUrl } from '@/server/requests/serverApi';

import type { AppDataWire } from './appDataWire';
import type { DataFlags, DataType } from './dataType';

/** Lists of another server or language are other lists. */
export const dataSource = () => `${getServerUrl()} ${getCurrentLanguage()}`;

/**
 * How new the phone's lists are by the server's clock, as far as this process has asked for them.
 * The phone's own clock may run ahead, and changes in between would never arrive.
 */
const serverTimes = new Map<string, number>();

const timeKey = ({ name }: DataType) => `${dataSource()} ${name}`;

/** The server made the reply after the newest change in it: all that was asked for is as new. */
export function noteServerTimes(asked: DataType[], reply: AppDataWire) {
  const times = Object.values(reply).map((answer) =>
    answer && typeof answer === 'object' ? Number(parseDate(answer.LastUpdatedUtc)) : 0,
  );
  const newest = Math.max(0, ...times);
  for (const type of newest ? asked : []) serverTimes.set(timeKey(type), newest);
}

/** The time after which changes are wanted; none when some list has to come whatever its age. */
function changesSince(asked: DataType[]): string | undefined {
  const times = asked.map(
    (type) => (type.lastUpdated.get() && serverTimes.get(timeKey(type))) || 0,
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
