/** Opens Facebook's share dialog for a video on the phone. Does nothing if there is no such dialog. */
export type FacebookShare = (localUrl: string) => Promise<void>;
