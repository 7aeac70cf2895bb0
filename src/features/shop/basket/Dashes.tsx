import { StyleSheet, View } from 'react-native';

type Props = {
  color: string;
  width: number;
  height?: number;
  dashLength?: number;
  dashGap?: number;
};

/** A dashed line. */
export const Dashes = ({ color, width, height = 1, dashLength = 2, dashGap = 3 }: Props) => (
  <View aria-hidden style={[styles.row, { width, height, gap: dashGap }]}>
    {Array.from({ length: Math.ceil(width / (dashGap + dashLength)) }, (_, index) => (
      <View key={index} style={{ width: dashLength, height, backgroundColor: color }} />
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', overflow: 'hidden' } });
