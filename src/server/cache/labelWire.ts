import type { Sent } from '@/server/records/sent';

/** A group of texts as the park's server sends it. */
export type LabelWire = Sent<{ Id: string; Labels: Record<string, string> }>;
