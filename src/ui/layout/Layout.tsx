import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { smallDevice } from '@/core/config/buildConfig';
import { HEADER_HEIGHT, HEADER_HEIGHT_ANDROID } from '@/ui/theme/metrics';

type LayoutProps = ViewProps & {
  /** Room for the navigation bar above. */
  navHeader?: boolean;
  /** Room for a header that floats over the screen. */
  openHeader?: boolean;
};

/** The root of a screen. */
export function Layout({ navHeader, openHeader, style, ...others }: LayoutProps) {
  // The bar begins below the status bar, which is higher on some phones than on others.
  const { top } = useSafeAreaInsets();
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
