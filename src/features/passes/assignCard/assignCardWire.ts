import type { ProfileWire } from '@/features/account/profile/profileWire';

/** The account after a change of one of its cards, where the server sends it along. */
export type CardChangeWire = { Profile?: ProfileWire | null } | null;

export type ReceivedCardWire = { VisualId?: string; Profile?: ProfileWire | null };
