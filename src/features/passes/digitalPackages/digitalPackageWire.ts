import type { Sent } from '@/server/records/sent';

/** One part of a package. */
export type PackagePartWire = Sent<{
  Name: string;
  UsageIcon: string;
  ProductId: string;
  Plu: string;
  /** A server date. */
  ValidDate: string;
  Status: string;
}>;

export type PackageWire = Sent<{
  Name: string;
  ProductId: string;
  VisualId: string;
  Plu: string;
  PackageDetails: PackagePartWire[];
}>;

export type PackageReplyWire = Sent<{ Package: PackageWire }>;
