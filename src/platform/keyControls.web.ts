import type {
  IsFocusByKey,
  MoveSheetByKey,
  PressByKey,
  StepByReader,
  SubmitByKey,
  SwipeByKey,
} from './keyControls.types';

// Apart from `keyboardAccess`, because only later screens need it: the first script stays smaller.

export const pressByKey: PressByKey = (press) => ({
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key === 'Enter' && !event.repeat) press();
  },
});

export const swipeByKey: SwipeByKey = (complete) => ({
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    complete();
  },
  // Accepts clicks of screen readers (`detail` 0), but not accidental clicks of a mouse or finger.
  onClick: ({ detail }: MouseEvent) => {
    if (detail === 0) complete();
  },
});

export const moveSheetByKey: MoveSheetByKey = () => ({});

export const stepByReader: StepByReader = () => ({});

/**
 * On a touch screen, the return key closes the keyboard, which may cover the next field. Only in the
 * last one it also sends the form.
 */
export const submitByKey: SubmitByKey = (submit, isLast) => ({
  onSubmitEditing({ target }) {
    if (!isLast && matchMedia('(pointer: coarse)').matches) return;
    // The Enter key takes the focus from the field. After that, the form can give it to a wrong one.
    const field = target as unknown as HTMLElement;
    field.addEventListener('blur', () => submit(), { once: true });
  },
});

export const isFocusByKey: IsFocusByKey = ({ target }) =>
  target instanceof HTMLElement && target.matches(':focus-visible');
