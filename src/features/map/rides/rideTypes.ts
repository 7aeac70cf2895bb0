import type { Chip } from '@/features/park/filters/keywordTables';
import type { FilterKeyword } from '@/features/park/places/assembleKeywords';
import type { Ride } from '@/features/park/places/assembleRides';

/** Parent id of the ride types. A ride has this id in addition to those of its types. */
const RIDE_TYPES_PARENT = '{83C73393-4DE3-434A-BCDB-9C46DF9ADE0E}';

/** The ride types that at least one ride has. */
export function getRideTypes(rides: readonly Ride[], keywords: readonly FilterKeyword[]): Chip[] {
  const used = new Set(
    rides.flatMap((ride) => (ride.keywords.includes(RIDE_TYPES_PARENT) ? ride.keywords : [])),
  );
  return [...used]
    .filter((id) => id !== RIDE_TYPES_PARENT)
    .flatMap((id) => {
      const label = keywords.find((keyword) => keyword.id === id)?.label;
      return label ? [{ id, label }] : [];
    })
    .sort((a, b) => b.id.localeCompare(a.id));
}
