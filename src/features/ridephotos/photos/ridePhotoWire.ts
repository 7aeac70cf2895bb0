import type { Sent } from '@/server/records/sent';

export type PhotoSiteWire = Sent<{ Id: string; Title: string }>;

/** A photo or video as sent by the server. */
export type RidePhotoWire = Sent<{
  PreviewUrl: string;
  /** Only sent if the photo is unlocked. */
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
