const words = {
  da: {
    logIn: 'Log ind',
    withoutEmail: 'Log ind uden e-mail',
    cancel: 'Annuller',
    fail: 'Lad det gå galt',
  },
  en: {
    logIn: 'Log in',
    withoutEmail: 'Log in without an email',
    cancel: 'Cancel',
    fail: 'Let it fail',
  },
};

type Answer = keyof (typeof words)['da'];

/** Replaces the login page of another service in a browser. */
export async function askForAccount(service: 'Facebook' | 'Apple'): Promise<Answer> {
  const { askInPage, readPageLanguage } = await import('./pageDialog.web');
  const buttons: Partial<Record<Answer, string>> = { ...words[await readPageLanguage()] };
  // Who hides the address from the park gets one from Apple, but none from Facebook.
  if (service === 'Apple') delete buttons.withoutEmail;
  const { answer } = await askInPage({ title: service, buttons });
  return (answer || 'cancel') as Answer;
}
