/**
 * Stores a picture on the phone, for use without a connection. If it is stored already, nothing is
 * downloaded, and the phone keeps it for another week. Tries again if there is no connection.
 */
export type StorePicture = (address: string) => Promise<void>;
