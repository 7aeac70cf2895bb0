import { getStringAsync, setStringAsync } from 'expo-clipboard';

import { showErrorModal } from '@/core/start/mainSlice';
import { dispatchToStore } from '@/core/store/storeAccess';

/** A message for developers: its words are final, and in no language table. */
export const tellDeveloper = (title: string, text = '') =>
  void dispatchToStore(showErrorModal({ show: true, title, text, buttons: [{ text: 'Ok' }] }));

/** Copies a value, and shows what lies on the clipboard now. */
export async function copyAndTell(value: string, title: string) {
  await setStringAsync(value);
  tellDeveloper(title, await getStringAsync());
}
