import { keyValueStore } from './keyValueStore';
import type { PushPermission } from './pushPermission.types';
import { recordCall } from './recordedCalls';

/** Storage key of the visitor's answer, "true" or "false". */
const ANSWER = 'browserAllowsPush';

const words = {
  da: {
    title: 'Velora vil gerne sende dig beskeder',
    buttons: { allow: 'Tillad', refuse: 'Tillad ikke' },
  },
  en: {
    title: 'Velora would like to send you notifications',
    buttons: { allow: 'Allow', refuse: 'Don’t allow' },
  },
};

const readAnswer = () => keyValueStore.getItem(ANSWER);

async function askInBrowser() {
  const { askInPage, readPageLanguage } = await import('./pageDialog.web');
  const { answer } = await askInPage(words[await readPageLanguage()]);
  const isGiven = answer === 'allow';
  await keyValueStore.setItem(ANSWER, String(isGiven));
  return isGiven;
}

export const pushPermission: PushPermission = {
  isGiven: async () => (await readAnswer()) === 'true',
  mayAsk: async () => (await readAnswer()) === null,
  ask: async () => {
    const known = await readAnswer();
    return known === null ? askInBrowser() : known === 'true';
  },
  openSettings: async () => {
    recordCall('pushPermission.openSettings');
    await askInBrowser();
  },
};
