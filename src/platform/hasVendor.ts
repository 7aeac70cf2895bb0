import type { HasVendor } from './hasVendor.types';
import { vendorKeys } from './vendorSdk';

export const hasVendor: HasVendor = (key) => Boolean(vendorKeys[key]);
