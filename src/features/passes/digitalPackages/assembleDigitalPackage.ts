import { date, id, readList, recordOf, text } from '@/server/records/readers';

import type { PackagePartWire, PackageWire } from './digitalPackageWire';

export const DigitalPackageStatus = {
  NotReady: 'NotReady',
  Unused: 'Unused',
  FullyOrPartiallyUsed: 'FullyOrPartiallyUsed',
} as const;

const readPart = recordOf<PackagePartWire>()({
  name: text('Name', ''),
  usageIcon: text('UsageIcon'),
  productId: text('ProductId', ''),
  plu: text('Plu', ''),
  /** Epoch milliseconds. */
  validDate: date('ValidDate'),
  status: text('Status', ''),
});

const readPackage = recordOf<PackageWire>()({
  name: text('Name', ''),
  productId: text('ProductId', ''),
  visualId: id('VisualId'),
  plu: text('Plu', ''),
});

/** A package of the member and its parts, in the park's order. */
export function assembleDigitalPackage(wire: PackageWire | null | undefined) {
  const known = readPackage(wire);
  return {
    digitalPackage: {
      ...known,
      lastUpdated: Date.now(),
      /** The park is being asked what is left of it. */
      updating: false,
    },
    packageDetails: readList(wire?.PackageDetails, (part: PackagePartWire) => ({
      /** Of the package. */
      visualId: known.visualId,
      ...readPart(part),
    })),
  };
}

/** As the phone keeps a package. */
export type StoredDigitalPackage = ReturnType<typeof assembleDigitalPackage>;
export type DigitalPackage = StoredDigitalPackage['digitalPackage'];
export type DigitalPackageDetail = StoredDigitalPackage['packageDetails'][number];
