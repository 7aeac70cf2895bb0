import type { Consent } from './consentPlatform.types';
import { consentServices, type ConsentService } from './consentServices';
import { keyValueStore } from './keyValueStore';

/** Storage key of the names of the services that the visitor allows. */
const CHOICE = 'browserConsents';

export const names = Object.keys(consentServices) as ConsentService[];

export const readChoice = async () =>
  JSON.parse((await keyValueStore.getItem(CHOICE)) ?? 'null') as string[] | null;

export const toConsents = (allowed: readonly string[] | null): Consent[] =>
  names.map((name) => ({
    templateId: consentServices[name],
    status: allowed?.includes(name) ?? false,
  }));

export async function keep(allowed: readonly string[]) {
  await keyValueStore.setItem(CHOICE, JSON.stringify(allowed));
  return toConsents(allowed);
}
