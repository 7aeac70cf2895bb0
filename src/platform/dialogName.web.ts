import { useLayoutEffect } from 'react';

import type { UseDialogName } from './dialogName.types';

/** The first heading, or else the first text. */
const titles = ['h1, [role=heading]', '[dir]'];

export const useDialogName: UseDialogName = (dialog, message) =>
  // Without dependencies, because the title can change while the dialog is open.
  useLayoutEffect(() => {
    const element: unknown = dialog.current;
    if (!(element instanceof HTMLElement)) return;
    // Pages beside the shown one are hidden.
    const isShown = (text: Element) =>
      text.closest('[aria-hidden=true], [role=dialog]') === element;
    const [title] = titles.flatMap((kind) =>
      Array.from(element.querySelectorAll(kind)).filter(isShown),
    );
    if (!title) return;
    element.setAttribute('aria-label', [title.textContent, message].filter(Boolean).join('. '));
  });
