import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { useDialogName } from '@/platform/dialogName';
import { useDialogFocus } from '@/platform/keyboardAccess';
import { colors } from '@/ui/theme/colors';

type Props = {
  veil: Animated.Value;
  /** Ignores touches. */
  isClosing?: boolean;
  /** Said together with the title when the sheet opens. */
  message?: string;
  children: ReactNode;
};

/**
 * The whole screen of a sheet: a dark veil over the screen below, and the sheet in front of it.
 */
export function SheetLayer({ veil, isClosing, message, children }: Props) {
  const dialog = useDialogFocus();
  useDialogName(dialog, message);
  return (
    <View
      ref={dialog}
      role="dialog"
      aria-modal
      tabIndex={-1}
      style={[styles.screen, isClosing && styles.closing]}
    >
      <Animated.View style={[styles.veil, { opacity: veil }]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  closing: { pointerEvents: 'none' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: colors.identity.rideDiamondGrey },
});
