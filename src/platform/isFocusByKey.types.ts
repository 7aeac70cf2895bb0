/** Whether a keyboard has led to the control, and not a finger or the return from a dialog. */
export type IsFocusByKey = (event: { target: unknown }) => boolean;
