import { parseDate } from '@/core/time/dates';

import type { PackagePartWire, PackageReplyWire } from './digitalPackageWire';

export const DigitalPackageStatus = {
  NotReady: 'NotReady',
  Unused: 'Unused',
  FullyOrPartiallyUsed: 'FullyOrPartiallyUsed',
} as const;

const assemblePart = (visualId: string, wire: PackagePartWire) => ({
  /** Of the package. */
  visualId,
  name: wire.Name,
  usageIcon: wire.UsageIcon,
  productId: wire.ProductId,
  plu: wire.Plu,
  /** Epoch milliseconds. */
  validDate: parseDate(wire.ValidDate)?.getTime(),
  status: wire.Status,
});

/** A package of the member and its parts, in the park's order. */
export const assembleDigitalPackage = ({ Package }: PackageReplyWire) => ({
  digitalPackage: {
    name: Package.Name,
    productId: Package.ProductId,
    visualId: Package.VisualId,
    plu: Package.Plu,
    lastUpdated: Date.now(),
    /** The park is being asked what is left of it. */
    updating: false,
  },
  packageDetails: (Package.PackageDetails ?? []).map((part) =>
    assemblePart(Package.VisualId, part),
  ),
});

/** As the phone keeps a package. */
export type StoredDigitalPackage = ReturnType<typeof assembleDigitalPackage>;
export type DigitalPackage = StoredDigitalPackage['digitalPackage'];
export type DigitalPackageDetail = StoredDigitalPackage['packageDetails'][number];
