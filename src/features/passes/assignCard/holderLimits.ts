import type { AppState } from '@/core/store/appState';
import type { DateObjectWithoutTime } from '@/core/time/calendarDays';
import { parkDay } from '@/core/time/parkDay';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';

import { assignCardSelectors } from './assignCardSlice';

/** Age limits of the card being assigned. A card outside the account has no limits. */
export function getHolderLimits(state: AppState) {
  const { visualId } = assignCardSelectors.passConfig(state);
  const card = mitVeloraSelector.passes(state)?.find((pass) => pass.visualId === visualId);
  return {
    canAssignToSelf: card?.details.canAssignToSelf ?? true,
    passName: card?.passType ?? '',
    minAge: card?.details.ageLimits?.minimum ?? 0,
    maxAge: card?.details.ageLimits?.maximum ?? 120,
  };
}

export type HolderLimits = ReturnType<typeof getHolderLimits>;

/** Age in whole years on the park's calendar; 0 if the birthday is not known. */
function ageToday(birthday: DateObjectWithoutTime | null) {
  if (!birthday) return 0;
  const [year = 0, month = 0, day = 0] = parkDay(Date.now()).split('-').map(Number);
  const isYetToCome = month < birthday.month || (month === birthday.month && day < birthday.date);
  return year - birthday.year - (isYetToCome ? 1 : 0);
}

export const isTooYoung = ({ minAge }: HolderLimits, birthday: DateObjectWithoutTime | null) =>
  ageToday(birthday) < minAge;

export function mayHold(limits: HolderLimits, birthday: DateObjectWithoutTime | null) {
  const age = ageToday(birthday);
  return limits.canAssignToSelf || (limits.minAge <= age && age <= limits.maxAge);
}
