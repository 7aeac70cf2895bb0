import type { Permissions } from './permissions.types';

export const permissions: Permissions = {
  camera: async () => {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ video: true });
      stream.getTracks().forEach((track) => track.stop());
      return true;
    } catch (error) {
      // Nobody has refused: there is nothing to allow.
      return error instanceof DOMException && error.name === 'NotFoundError';
    }
  },
  // A browser saves by a download, which asks for itself.
  savePictures: async () => true,
};
