import type { Sent } from '@/server/records/sent';

/** The products that a tour pass can be upgraded with, as the catalogue names them. */
export type EntitlementOptionsWire = Sent<{ EntitlementProductIds: string[] }>;
