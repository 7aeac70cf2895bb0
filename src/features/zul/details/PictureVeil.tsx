import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { colors } from '@/ui/theme/colors';

export type PictureVeilProps = {
  /** Receives the height of the content in points, without the status bar. */
  setHeight: (height: number) => void;
  children: ReactNode;
};

/** Covers the picture of a benefit that the user cannot use yet. */
export function PictureVeil({ setHeight, children }: PictureVeilProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.veil}>
      <View style={{ height: top }} />
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={styles.column}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: colors.context.veil },
  column: { paddingTop: 50, paddingBottom: 24, paddingHorizontal: 30 },
});
