import { keyValueStore } from './keyValueStore';

const looks = `
  dialog.velora { box-sizing: border-box; width: min(340px, 100vw - 40px); max-height: calc(100dvh - 40px);
    padding: 28px 24px 20px; border: 0; border-radius: 20px; overflow: auto;
    font: 16px/1.4 Georgia, serif; color: #272727; text-align: center;
    box-shadow: 0 10px 40px rgba(0, 0, 0, .3) }
  dialog.velora::backdrop { background: rgba(0, 0, 0, .5) }
  dialog.velora h2 { margin: 0 0 18px; font: 24px/1.2 DomaineDisplay-Black, Georgia, serif; outline: 0 }
  dialog.velora p { margin: 0 0 18px; color: #5D5A55 }
  dialog.velora button { display: block; width: 100%; min-height: 44px; margin-top: 8px; border: 0;
    border-radius: 22px; background: none; font: inherit; color: #5D5A55; cursor: pointer }
  dialog.velora button.filled { background: #272727; color: #FFF }
  dialog.velora :not(h2):focus-visible { outline: 2px solid #AD9260; outline-offset: 2px }`;

/** The language of the app, also before its first start. */
export async function readPageLanguage(): Promise<'da' | 'en'> {
  const chosen = await keyValueStore.getItem('Language').catch(() => null);
  return /^"?da/.test(chosen ?? navigator.language) ? 'da' : 'en';
}

type PageDialog = {
  title: string;
  /** HTML between the title and the buttons. It must not contain outside input. */
  content?: string;
  /** The texts of the buttons by the answer that they give. */
  buttons: Record<string, string>;
  /** So many of the first buttons are filled; the others are plain text. */
  filled?: number;
};

/** How long the dialog waits for its fonts. If they come later, its texts jump. */
const FONTS_TIMEOUT_MS = 1500;

const loadFonts = () =>
  Promise.race([
    Promise.allSettled(
      ['24px DomaineDisplay-Black', '16px Georgia'].map((font) => document.fonts?.load(font)),
    ),
    new Promise((resolve) => setTimeout(resolve, FONTS_TIMEOUT_MS)),
  ]);

/**
 * Replaces a dialog of the phone or of another service in a browser. Returns the answer (empty after
 * Escape) and the names of the ticked boxes.
 */
export async function askInPage({ title, content = '', buttons, filled = 1 }: PageDialog) {
  await loadFonts();
  return new Promise<{ answer: string; ticked: string[] }>((resolve) => {
    const dialog = document.createElement('dialog');
    const rows = Object.entries(buttons).map(
      ([answer, word], index) =>
        `<button value="${answer}"${index < filled ? ' class="filled"' : ''}>${word}</button>`,
    );
    dialog.className = 'velora';
    dialog.ariaLabel = title;
    dialog.innerHTML = `<style>${looks}</style>
      <form method="dialog"><h2 tabindex="-1" autofocus>${title}</h2>${content}${rows.join('')}</form>`;
    dialog.addEventListener('close', () => {
      const boxes = dialog.querySelectorAll<HTMLInputElement>('input:checked');
      dialog.remove();
      resolve({ answer: dialog.returnValue, ticked: Array.from(boxes, ({ name }) => name) });
    });
    document.body.append(dialog);
    dialog.showModal();
  });
}
