import { clone } from './clone';
import { persistentStorage } from './persistentStorage';
import { setupEntry, type StorageEntry } from './storageCache';

const entries: StorageEntry<unknown>[] = Object.values(persistentStorage);

const { language, lastLanguage, pushNotificationToken, pushNotificationPermissionGiven } =
  persistentStorage;

const setup = async (group: StorageEntry<unknown>[]) => {
  await Promise.all(group.map(setupEntry));
};

/** The few values that the root waits for before it chooses the language. */
export const setupRequiredStartData = () =>
  setup([language, lastLanguage, pushNotificationToken, pushNotificationPermissionGiven]);

/** Reads every entry. The language comes first: it decides which keys the others lie under. */
export const setupData = async () => {
  await setupRequiredStartData();
  await setup(entries);
};

/** Reads the lists of the language now in force, as far as this run has not seen them yet. */
export const setupSwitchLanguage = () => setup(entries.filter((entry) => entry.perLanguage));

/** Puts back what belongs to one server environment; of lists, those of the language in force. */
export const setupSwitchEnvironment = async () => {
  const bound = entries.filter((entry) => !entry.keepAcrossEnvironments);
  await Promise.all(bound.map((entry) => entry.save(clone(entry.defaultValue))));
};

/** Clears what the phone keeps of the member whose login has ended. */
export const clearMemberEntries = () => {
  for (const entry of entries) if (entry.ofMember) entry.delete();
};
