import type { ProfileWire } from '@/features/member/profile/profileWire';
import type { Sent } from '@/server/records/sent';

export type ReceivedCardWire = Sent<{ VisualId: string; Profile: ProfileWire }>;
