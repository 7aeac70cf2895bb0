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

/** Reads a package and its parts. Keeps the order of the server. */
export function assembleDigitalPackage(wire: PackageWire) {
  const known = readPackage(wire);
  return {
    digitalPackage: {
      ...known,
      lastUpdated: Date.now(),
      /** True while the package is refreshed from the server. */
      updating: false,
    },
    packageDetails: readList(wire.PackageDetails, (part: PackagePartWire) => ({
      /** The number of the package. */
      visualId: known.visualId,
      ...readPart(part),
    })),
  };
}

/** A package as saved on the phone. */
export type StoredDigitalPackage = ReturnType<typeof assembleDigitalPackage>;
export type DigitalPackage = StoredDigitalPackage['digitalPackage'];
export type DigitalPackageDetail = StoredDigitalPackage['packageDetails'][number];
