import type { Sent } from '@/server/records/sent';

export type PhotoSiteWire = Sent<{ Id: string; Title: string }>;

/** A photo or film as the park's server tells it. */
export type RidePhotoWire = Sent<{
  PreviewUrl: string;
  /** Only for who may have the whole picture. */
  DownloadUrl: string;
  Site: PhotoSiteWire;
  ValidUntil: string;
  ActiveDate: string;
  TakenAt: string;
  ImageCode: string;
  IsVideo: boolean;
}>;

export type ScannedTourPassWire = Sent<{ Id: string; ActiveDate: string }>;

export type RidePhotoDataWire = Sent<{
  FreePhotoPurchaseProducts: ScannedTourPassWire[];
  RidePhotos: RidePhotoWire[];
}>;

export type ScanRidePhotoWire = Sent<{ RidePhotoImage: RidePhotoWire }>;
export type ScanTourPassWire = Sent<{ FreePhotoPurchaseProduct: ScannedTourPassWire }>;
