import { isProduction } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import { dateAdd } from '@/core/time/dates';
import { useMinute } from '@/core/time/useMinute';

const { useFakeDataSyncTimestamp: tenYears, useFakeProgramTimestamp: days } = persistentStorage;

/**
 * The time that decides which shows are today's. Developers can set it back, to see an old
 * programme.
 */
export function useProgrammeTime(): number {
  const now = useMinute();
  const isDaysBack = useStored(days);
  const isYearsBack = useStored(tenYears);
  if (isProduction()) return now;
  if (isDaysBack) return dateAdd(now, 'day', -240).getTime();
  return isYearsBack ? dateAdd(now, 'year', -10).getTime() : now;
}
