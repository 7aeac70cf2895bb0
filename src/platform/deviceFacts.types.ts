/** Information about the phone and the installed app. */
export type DeviceFacts = {
  /** "1.0.0" */
  appVersion: string;
  buildNumber: string;
  brand: string;
  model: string;
  systemName: string;
  systemVersion: string;
  /** Android's API level; null on other systems. */
  androidApiLevel: number | null;
  /** Where a web page or a development build was loaded from: "http://192.168.1.7:8081". */
  ownAddress: string;
  getUniqueId: () => Promise<string>;
  getName: () => Promise<string>;
  getManufacturer: () => Promise<string>;
};
