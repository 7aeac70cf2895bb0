import { StyleSheet, View, type ViewProps } from 'react-native';

import { smallDevice } from '../../core/config/buildConfig';
import { HEADER_HEIGHT } from '../theme/metrics';

export type LayoutProps = ViewProps & {
  /** Room for the navigation bar above. */
  navHeader?: boolean;
  /** Room for a header that floats over the screen. */
  openHeader?: boolean;
};

/** The root of a screen. */
export function Layout({ navHeader, openHeader, style, ...others }: LayoutProps) {
  return (
    <View
      {...others}
      style={[styles.fill, navHeader && styles.navHeader, openHeader && styles.openHeader, style]}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, pointerEvents: 'box-none' },
  navHeader: { paddingTop: HEADER_HEIGHT },
  openHeader: { paddingTop: smallDevice ? 50 : 80 },
});
