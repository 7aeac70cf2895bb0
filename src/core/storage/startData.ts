import { clone } from './clone';
import { persistentStorage } from './persistentStorage';
import { setupEntry, type StorageEntry } from './storageCache';

const entries: StorageEntry<unknown>[] = Object.values(persistentStorage);

const { language, lastLanguage, pushNotificationToken, pushNotificationPermissionGiven } =
  persistentStorage;

const setup = async (group: StorageEntry<unknown>[]) => {
  await Promise.all(group.map(setupEntry));
};

/** Reads the values that are needed before the language is chosen. */
export const setupRequiredStartData = () =>
  setup([language, lastLanguage, pushNotificationToken, pushNotificationPermissionGiven]);

/** Whether the phone has refused to read some entries. `setupData` tries again. */
export const hasUnreadData = () => entries.some((entry) => entry.isUnread());

/** Reads every entry. The language comes first, because the keys of other entries contain it. */
export const setupData = async () => {
  await setupRequiredStartData();
  await setup(entries);
};

/** Reads the entries of the current language that have not been read yet. */
export const setupSwitchLanguage = () => setup(entries.filter((entry) => entry.perLanguage));

/** Resets all entries that belong to one server environment, in the current language. */
export const setupSwitchEnvironment = async () => {
  const bound = entries.filter((entry) => !entry.keepAcrossEnvironments);
  await Promise.all(bound.map((entry) => entry.save(clone(entry.defaultValue))));
};

/** Deletes a member's stored data when the login has ended. */
export const clearMemberEntries = () => {
  for (const entry of entries) if (entry.ofMember) entry.delete();
};
