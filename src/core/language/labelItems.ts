/** A group of texts from the park's server. They replace the built-in texts with the same ids. */
export type LabelItem = { id: string; labels: Record<string, string> };
