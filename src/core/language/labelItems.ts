/** One group of texts from the park's server; they lie over the app's own. */
export type LabelItem = { id: string; labels: Record<string, string> };
