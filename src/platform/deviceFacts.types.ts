/** What is known about the phone and the app installed on it. */
export type DeviceFacts = {
  /** "1.0.0" */
  appVersion: string;
  buildNumber: string;
  brand: string;
  model: string;
  systemName: string;
  systemVersion: string;
  /** Android's API level; none elsewhere. */
  androidApiLevel: number | null;
  /** Where a development build was loaded from, and a page always: "http://192.168.1.7:8081". */
  ownAddress: string;
  getUniqueId: () => Promise<string>;
  getName: () => Promise<string>;
  getManufacturer: () => Promise<string>;
};
