import { getStringAsync, setStringAsync } from 'expo-clipboard';

import { showErrorModal } from '@/core/start/mainSlice';
import { dispatchToStore } from '@/core/store/storeAccess';

/** Shows a message to developers. Its texts are not translated. */
export const showDeveloperMessage = (title: string, text = '') =>
  void dispatchToStore(showErrorModal({ show: true, title, text, buttons: [{ text: 'Ok' }] }));

/** Copies a value and shows what the clipboard holds now. */
export async function copyAndShow(value: string, title: string) {
  await setStringAsync(value);
  showDeveloperMessage(title, await getStringAsync());
}
