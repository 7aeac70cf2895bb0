/** One thing in a package. */
export type PackagePartWire = {
  Name: string;
  UsageIcon?: string;
  ProductId: string;
  Plu: string;
  /** A server date. */
  ValidDate?: string | null;
  Status: string;
};

export type PackageReplyWire = {
  Package: {
    Name: string;
    ProductId: string;
    VisualId: string;
    Plu: string;
    PackageDetails?: PackagePartWire[] | null;
  };
};
