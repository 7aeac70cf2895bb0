import type { Sent } from '@/server/records/sent';

/** The catalogue ids of the possible upgrades of a tour pass. */
export type EntitlementOptionsWire = Sent<{ EntitlementProductIds: string[] }>;
