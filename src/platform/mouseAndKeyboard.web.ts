/*
 * What visitors with a mouse and a keyboard expect on every screen. The home screen loads this file,
 * so that the first script stays smaller.
 */

/** The mouse may move this far during a click. */
export const CLICK_TOLERANCE_PX = 8;

let pressed: PointerEvent | undefined;

/**
 * What lies under the mouse at the end of a drag is not pressed. Browsers take no drag of a finger for
 * a click.
 */
function ignoreDrag(click: MouseEvent) {
  // The clicks of a keyboard or a screen reader (`detail` 0) have no position.
  if (pressed?.pointerType !== 'mouse' || click.detail === 0) return;
  // The browser changes a switch at each click, so the app must hear of all of them.
  if (click.target instanceof HTMLInputElement) return;
  const distance = Math.hypot(click.clientX - pressed.clientX, click.clientY - pressed.clientY);
  if (distance > CLICK_TOLERANCE_PX) click.stopPropagation();
}
document.addEventListener('pointerdown', (event) => (pressed = event), { capture: true });
document.addEventListener('click', ignoreDrag, { capture: true });

/** Whether a click on the middle of the element would reach it. */
function isReachable(element: HTMLElement) {
  const { x, y, width, height } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
}

/** The Escape key presses the button with `closeByEscape`, unless something covers it. */
function pressEscape({ key, repeat, target }: KeyboardEvent) {
  // A visitor who is typing would lose the text.
  const isTyping = target instanceof Element && target.matches('input, textarea');
  if (key !== 'Escape' || repeat || isTyping) return;
  const buttons = document.querySelectorAll<HTMLElement>('[aria-keyshortcuts=Escape]');
  Array.from(buttons).find(isReachable)?.click();
}
document.addEventListener('keydown', pressEscape);

/** A drag that begins where no text can be selected selects what lies beside it in Safari. */
function preventSelection(event: Event) {
  const { target } = event;
  const element = target instanceof Text ? target.parentElement : target;
  if (!(element instanceof Element)) return;
  if (getComputedStyle(element).getPropertyValue('-webkit-user-select') === 'none')
    event.preventDefault();
}
document.addEventListener('selectstart', preventSelection);
