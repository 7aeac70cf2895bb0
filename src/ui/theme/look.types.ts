/** Loads our fonts before the first text is drawn. */
export type PrepareLook = () => Promise<void>;
