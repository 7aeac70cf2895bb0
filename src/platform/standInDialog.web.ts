const words = {
  da: { logIn: 'Log ind', cancel: 'Annuller', fail: 'Lad det gå galt' },
  en: { logIn: 'Log in', cancel: 'Cancel', fail: 'Let it fail' },
};

type Answer = keyof (typeof words)['da'];

/** Replaces the login page of another service in a browser. */
export async function askForAccount(service: 'Facebook' | 'Apple'): Promise<Answer> {
  const { askInPage, readPageLanguage } = await import('./pageDialog.web');
  const buttons = words[await readPageLanguage()];
  const { answer } = await askInPage({ title: service, buttons });
  return (answer || 'cancel') as Answer;
}
