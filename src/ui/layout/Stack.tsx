import { StyleSheet, View, type ViewProps } from 'react-native';

/** A layer over the whole of its parent that takes no touches itself. */
export function Stack({ style, ...others }: ViewProps) {
  return <View {...others} style={[styles.layer, style]} />;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
});
