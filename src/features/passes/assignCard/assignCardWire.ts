import type { ProfileWire } from '@/features/account/profile/profileWire';
import type { Sent } from '@/server/records/sent';

/** The account after a change of one of its cards, where the server sends it along. */
export type CardChangeWire = Sent<{ Profile: ProfileWire }>;

export type ReceivedCardWire = Sent<{ VisualId: string; Profile: ProfileWire }>;
