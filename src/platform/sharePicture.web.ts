import type { View } from 'react-native';

import { recordCall } from './recordedCalls';
import type { SharePicture } from './sharePicture.types';

const NAME = 'velora.png';

/** For browsers without a share sheet. */
function download(picture: Blob) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(picture);
  link.download = NAME;
  link.click();
  URL.revokeObjectURL(link.href);
}

/**
 * The view is copied into a frame and drawn when that has loaded. Safari never reports this if it
 * has all pictures of the view in its memory, so the view gets an invisible one that is new.
 */
async function capture(view: View) {
  const { captureRef } = await import('react-native-view-shot');
  const picture = new Image();
  // Only the copy loads a picture like this.
  picture.loading = 'lazy';
  picture.hidden = true;
  picture.src = `data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" id="n${Date.now()}"/>`;
  (view as unknown as HTMLElement).append(picture);
  return captureRef(view, { format: 'png', result: 'data-uri' }).finally(() => picture.remove());
}

export const sharePicture: SharePicture = async (view, words) => {
  const address = await capture(view);
  recordCall('share.picture', words, address);
  const picture = await (await fetch(address)).blob();
  const files = [new File([picture], NAME, { type: 'image/png' })];
  if (!navigator.canShare?.({ files })) {
    download(picture);
    return true;
  }
  return navigator.share({ ...words, files }).then(
    () => true,
    () => false,
  );
};
