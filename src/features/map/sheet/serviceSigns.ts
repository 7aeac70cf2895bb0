import { isOfKind, type PlaceKind } from '@/features/park/places/placeKinds';
import { images, type ImageConfig } from '@/ui/images/images';

/**
 * Signs shown instead of a photo, for places that look alike everywhere. The first match is used.
 */
const signs: Partial<Record<PlaceKind, ImageConfig>> = {
  toilet: images.mapInformationPinToilet,
  tickets: images.mapInformationPinTicket,
  bagage: images.mapInformationPinBagage,
  ATM: images.mapInformationPinAtm,
  information: images.mapInformationPinInformation,
  entry: images.mapInformationPinEntrance,
  recycling: images.mapInformationPinRecycle,
};

export const getImageByServiceLocation = (location: { keywords?: readonly string[] }) =>
  (Object.keys(signs) as PlaceKind[])
    .filter((kind) => isOfKind(location, kind))
    .map((kind) => signs[kind])[0];
