/** Makes our typefaces known to the text engine, before the first text is drawn. */
export type PrepareLook = () => Promise<void>;
