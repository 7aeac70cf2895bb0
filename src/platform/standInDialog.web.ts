const words = {
  da: { logIn: 'Log ind', cancel: 'Annuller', fail: 'Lad det gå galt' },
  en: { logIn: 'Log in', cancel: 'Cancel', fail: 'Let it fail' },
};

type Answer = keyof (typeof words)['da'];

const looks = `
  dialog.account { border: 0; border-radius: 20px; padding: 28px 24px 20px; width: 250px;
    font: 16px/1.4 Georgia, serif; color: #272727; text-align: center;
    box-shadow: 0 10px 40px rgba(0, 0, 0, .3) }
  dialog.account::backdrop { background: rgba(0, 0, 0, .5) }
  dialog.account h2 { margin: 0 0 18px; font-size: 22px }
  dialog.account button { display: block; width: 100%; min-height: 44px; margin-top: 8px; border: 0;
    border-radius: 22px; background: none; font: inherit; color: #5D5A55; cursor: pointer }
  dialog.account button:first-of-type { background: #272727; color: #FFF }`;

/** In place of the page on which a visitor logs in to another service. */
export const askForAccount = (service: 'Facebook' | 'Apple') =>
  new Promise<Answer>((resolve) => {
    const dialog = document.createElement('dialog');
    const language = navigator.language.startsWith('da') ? 'da' : 'en';
    const buttons = Object.entries(words[language]).map(
      ([answer, word]) => `<button value="${answer}">${word}</button>`,
    );
    dialog.className = 'account';
    dialog.ariaLabel = service;
    dialog.innerHTML = `<style>${looks}</style>
      <form method="dialog"><h2>${service}</h2>${buttons.join('')}</form>`;
    dialog.addEventListener('close', () => {
      dialog.remove();
      resolve((dialog.returnValue || 'cancel') as Answer);
    });
    document.body.append(dialog);
    dialog.showModal();
  });
