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

export const sharePicture: SharePicture = async (view, words) => {
  const { captureRef } = await import('react-native-view-shot');
  const address = await captureRef(view, { format: 'png', result: 'data-uri' });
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
