import type { Permissions } from './permissions.types';

export const permissions: Permissions = {
  camera: async () => {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    stream.getTracks().forEach((track) => track.stop());
    return true;
  },
  // A browser saves by a download, which asks for itself.
  savePictures: async () => true,
};
