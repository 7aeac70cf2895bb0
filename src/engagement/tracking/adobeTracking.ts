import { buildValues } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { adobe } from '@/platform/adobe';
import type { ContextData } from '@/platform/adobe.types';

const toText = (value: unknown) =>
  typeof value === 'object' && value ? JSON.stringify(value) : String(value ?? '');

function toContextValue(value: unknown) {
  if (Array.isArray(value)) return value.map(toText).join(';');
  return typeof value === 'boolean' ? String(value) : value;
}

/** Adds the member's id and the build environment, which are sent with every call. */
function toContextData(record: object = {}): ContextData {
  const profile = persistentStorage.profile.get();
  const values = Object.entries(record).map(([key, value]) => [key, toContextValue(value)]);
  return {
    ...Object.fromEntries(values),
    ...(profile && { userID: profile.profileId }),
    environment: buildValues.ENVIRONMENT ?? 'development',
  };
}

export const adobeAction = (name: string, record?: object) =>
  adobe.trackAction(name, toContextData(record));

export const adobeState = (name: string, record?: object) =>
  adobe.trackState(name, toContextData(record));
