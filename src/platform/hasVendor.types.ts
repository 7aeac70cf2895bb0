import type { BuildValues } from './buildValues';

/** Whether the app can use a vendor. If not, it shows no button that leads to the vendor. */
export type HasVendor = (key: keyof BuildValues) => boolean;
