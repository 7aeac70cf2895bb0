import { StyleSheet, View, type ViewProps } from 'react-native';

/** Covers its parent completely and lets touches through to what is below. */
export function Stack({ style, ...others }: ViewProps) {
  return <View {...others} style={[styles.layer, style]} />;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
});
