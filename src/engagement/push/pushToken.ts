import { persistentStorage } from '@/core/storage/persistentStorage';

const { pushTokenForRide } = persistentStorage;

/** Where marketing messages reach this phone; an earlier version has kept it with quotes around. */
export const readDeviceToken = async () =>
  ((await pushTokenForRide.getPromise()) ?? '').replaceAll('"', '');

export const keepDeviceToken = (token: string) => pushTokenForRide.set(token);
