import type { ProfileWire } from '@/features/account/profile/profileWire';
import type { Sent } from '@/server/records/sent';

/** Reply to a change of a card, with the updated account. */
export type CardChangeWire = Sent<{ Profile: ProfileWire }>;

export type ReceivedCardWire = Sent<{ VisualId: string; Profile: ProfileWire }>;
