import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * When the focus or a search moves to something hidden, a browser scrolls it into view. That would
 * shift a half-open sheet. This hook undoes the scrolling and calls `open` instead. It calls `lower` when
 * a keyboard moves the focus to something behind the sheet.
 */
export type UseHiddenScroll = (
  box: RefObject<View | null>,
  open: () => void,
  lower?: () => void,
) => void;
