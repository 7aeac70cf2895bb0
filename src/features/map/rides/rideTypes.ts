import type { Chip } from '@/features/map/filters/keywordTables';
import type { FilterKeyword } from '@/features/map/places/assembleKeywords';
import type { Ride } from '@/features/map/places/assembleRides';

/** The kinds of ride stand below it; a ride carries it beside its own kinds. */
const RIDE_TYPES = '{83C73393-4DE3-434A-BCDB-9C46DF9ADE0E}';

/** The words that the rides can be told apart by. */
export function getRideTypes(rides: readonly Ride[], keywords: readonly FilterKeyword[]): Chip[] {
  const used = new Set(
    rides.flatMap((ride) => (ride.keywords.includes(RIDE_TYPES) ? ride.keywords : [])),
  );
  return [...used]
    .filter((id) => id !== RIDE_TYPES)
    .flatMap((id) => {
      const label = keywords.find((keyword) => keyword.id === id)?.label;
      return label ? [{ id, label }] : [];
    })
    .sort((a, b) => b.id.localeCompare(a.id));
}
