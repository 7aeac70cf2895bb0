import type { Permissions } from './permissions.types';

export const permissions: Permissions = {
  camera: async () => {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ video: true });
      stream.getTracks().forEach((track) => track.stop());
      return true;
    } catch (error) {
      // Without a camera there is nothing to refuse. Browsers have several names for that error.
      return !(error instanceof DOMException && error.name === 'NotAllowedError');
    }
  },
  // A browser downloads the file, which needs no permission.
  savePictures: async () => true,
};
