import type { AppState } from '@/core/store/appState';
import type { DateObjectWithoutTime } from '@/core/time/calendarDays';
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

/** Age in whole years; 0 if the birthday is not known. */
function ageOn(today: Date, birthday: DateObjectWithoutTime | null) {
  if (!birthday) return 0;
  const years = today.getFullYear() - birthday.year;
  const anniversary = new Date(today.getFullYear(), birthday.month - 1, birthday.date);
  return today < anniversary ? years - 1 : years;
}

export const isTooYoung = ({ minAge }: HolderLimits, birthday: DateObjectWithoutTime | null) =>
  ageOn(new Date(), birthday) < minAge;

export function mayHold(limits: HolderLimits, birthday: DateObjectWithoutTime | null) {
  const age = ageOn(new Date(), birthday);
  return limits.canAssignToSelf || (limits.minAge <= age && age <= limits.maxAge);
}
