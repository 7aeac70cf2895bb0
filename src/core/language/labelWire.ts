/** A group of texts as the park's server sends it. */
export type LabelWire = { Id: string; Labels?: Record<string, string> | null };
