/** A photo or film as the park's server tells it. */
export type RidePhotoWire = {
  PreviewUrl?: string | null;
  /** Only for who may have the whole picture. */
  DownloadUrl?: string | null;
  Site?: { Id: string; Title: string } | null;
  ValidUntil?: string | null;
  ActiveDate?: string | null;
  TakenAt?: string | null;
  ImageCode: string;
  IsVideo?: boolean | null;
};

export type ScannedTourPassWire = { Id: string; ActiveDate?: string | null };

export type RidePhotoDataWire = {
  FreePhotoPurchaseProducts?: ScannedTourPassWire[] | null;
  RidePhotos?: RidePhotoWire[] | null;
};

export type ScanRidePhotoWire = { RidePhotoImage?: RidePhotoWire | null };
export type ScanTourPassWire = { FreePhotoPurchaseProduct?: ScannedTourPassWire | null };
