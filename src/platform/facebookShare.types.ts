/** Offers a film that lies on the phone in Facebook's own dialog; nothing happens where it has none. */
export type FacebookShare = (localUrl: string) => Promise<void>;
