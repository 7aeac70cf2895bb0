import { persistentStorage } from '@/core/storage/persistentStorage';

const { pushTokenForRide } = persistentStorage;

/** The push token for marketing messages. A phone may hold it in quotes. */
export const readDeviceToken = async () =>
  ((await pushTokenForRide.getPromise()) ?? '').replaceAll('"', '');

export const keepDeviceToken = (token: string) => pushTokenForRide.set(token);
