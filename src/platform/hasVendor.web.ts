import type { HasVendor } from './hasVendor.types';

/** A browser has a stand-in for each vendor. */
export const hasVendor: HasVendor = () => true;
