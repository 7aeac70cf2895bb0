import { readChoice, toConsents } from './consentChoice.web';
import type { ConsentPlatform } from './consentPlatform.types';

/** Most visitors have answered before, so the first script does not contain the dialogs. */
const loadDialogs = () => import('./consentDialogs.web');

/** Shows the question and the choices in HTML dialogs and stores the answer in the browser. */
export const consentPlatform: ConsentPlatform = {
  configure: () => {},
  getStatus: async () => {
    const allowed = await readChoice();
    return { shouldCollectConsent: !allowed, consents: toConsents(allowed) };
  },
  showFirstLayer: async () => (await loadDialogs()).showFirstLayer(),
  showSecondLayer: async () => (await loadDialogs()).showSecondLayer(),
};
