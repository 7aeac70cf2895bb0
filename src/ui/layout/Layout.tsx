import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { smallDevice } from '@/core/config/buildConfig';
import { HEADER_HEIGHT, HEADER_HEIGHT_ANDROID } from '@/ui/theme/metrics';
import { useStatusBar } from '@/ui/theme/useStatusBar';

type LayoutProps = ViewProps & {
  /** Adds space for the navigation bar. */
  navHeader?: boolean;
  /** Adds space for a transparent header. */
  openHeader?: boolean;
};

/** The root view of a light screen. */
export function Layout({ navHeader, openHeader, style, ...others }: LayoutProps) {
  // The height of the status bar differs between phones.
  const { top } = useSafeAreaInsets();
  useStatusBar();
  const bar = { paddingTop: Math.max(HEADER_HEIGHT, top + HEADER_HEIGHT_ANDROID) };
  return (
    <View
      {...others}
      style={[styles.fill, navHeader && bar, openHeader && styles.openHeader, style]}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, pointerEvents: 'box-none' },
  openHeader: { paddingTop: smallDevice ? 50 : 80 },
});
