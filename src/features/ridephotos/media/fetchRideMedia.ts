import { call } from 'typed-redux-saga';

import { files } from '@/platform/files';

export type RideMedia = { imgUrl: string; imageCode: string; isVideo: boolean };

/** The code comes from outside: whatever it holds, the file stays in its folder. */
const safe = (code: string) =>
  code.replace(/[^A-Za-z0-9-]/gu, (letter) => `_${letter.codePointAt(0)?.toString(16)}_`);

const nameOf = ({ imageCode, isVideo }: RideMedia) =>
  `/ridePhotos/rideMedia${safe(imageCode)}.${isVideo ? 'mp4' : 'jpg'}`;

export const isOnPhone = (media: RideMedia) =>
  files.fileExists(files.getLocalDocumentPath(nameOf(media)));

/** The path of the photo or film on the phone; it is fetched once, however often it is used. */
export function* fetchRideMedia(media: RideMedia) {
  const name = nameOf(media);
  if (yield* call(isOnPhone, media)) return files.getLocalDocumentPath(name);
  return yield* call(files.saveFileToPath, media.imgUrl, name);
}
