import type { ProfileWire } from '@/features/account/profile/profileWire';
import type { Sent } from '@/server/records/sent';

export type ReceivedCardWire = Sent<{ VisualId: string; Profile: ProfileWire }>;
