import { persistentStorage } from '@/core/storage/persistentStorage';

const { pushTokenForRide } = persistentStorage;

/** The push token for marketing messages. Earlier versions stored it in quotes. */
export const readDeviceToken = async () =>
  ((await pushTokenForRide.getPromise()) ?? '').replaceAll('"', '');

export const keepDeviceToken = (token: string) => pushTokenForRide.set(token);
