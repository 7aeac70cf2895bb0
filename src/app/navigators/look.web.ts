import type { ImageSourcePropType } from 'react-native';

import { getCurrentLanguage } from '@/core/language/languageService';
import { markerPictures } from '@/features/map/map/markerKinds';
import { ground } from '@/features/map/parkMap/ground.web';
import { fetchPlayer } from '@/platform/AnimationPlayer.web';
import { buttonPictures } from '@/ui/buttons/ButtonIcon';
import { images, localizedImages, programImages } from '@/ui/images/images';

import type { Fetch, Look } from './look.types';

export const fonts: Look = () => {
  const all: Fetch[] = [];
  document.fonts.forEach((font) => all.push(() => font.load()));
  return all;
};

/** The browser forgets pictures that nothing refers to. */
const fetched: HTMLImageElement[] = [];

const fetchPicture = (address: string) =>
  new Promise((resolve, reject) => {
    const picture = new Image();
    picture.onload = resolve;
    picture.onerror = reject;
    picture.src = address;
    fetched.push(picture);
  });

const addressOf = (picture?: ImageSourcePropType | null) => (picture as { uri: string }).uri;

export const pictures: Look = () => {
  const all = [
    ground,
    ...Object.values(buttonPictures).map((picture) => picture?.source),
    ...[
      ...Object.values(images),
      ...Object.values(localizedImages[getCurrentLanguage()]),
      ...programImages,
    ].map(({ image }) => image),
    ...Object.values(markerPictures).flatMap((pins) => pins.map(({ image }) => image)),
  ];
  return [
    fetchPlayer,
    ...[...new Set(all.map(addressOf))].map((address) => () => fetchPicture(address)),
  ];
};
