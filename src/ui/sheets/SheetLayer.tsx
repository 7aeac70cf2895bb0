import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { useDialogFocus } from '@/platform/keyboardAccess';
import { colors } from '@/ui/theme/colors';

/**
 * The whole screen of a sheet: a dark veil over the screen below, and the sheet in front of it.
 */
export const SheetLayer = ({ veil, children }: { veil: Animated.Value; children: ReactNode }) => (
  <View ref={useDialogFocus()} role="dialog" aria-modal tabIndex={-1} style={styles.screen}>
    <Animated.View style={[styles.veil, { opacity: veil }]} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: colors.identity.rideDiamondGrey },
});
