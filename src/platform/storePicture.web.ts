import type { StorePicture } from './storePicture.types';

/** The browser keeps it in its cache. */
export const storePicture: StorePicture = async (address) => {
  new Image().src = address;
};
