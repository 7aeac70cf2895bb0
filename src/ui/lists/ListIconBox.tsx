import { StyleSheet, View } from 'react-native';

import { Icon } from '@/ui/images/Icon';
import type { ImageKey } from '@/ui/images/images';
import { colors } from '@/ui/theme/colors';
import { LayoutMetrics } from '@/ui/theme/metrics';

/** The icon at the start of a row. `borderTop` is for rows without borders. */
export const ListIconBox = ({ icon, borderTop }: { icon: ImageKey; borderTop?: boolean }) => (
  <View style={[styles.cell, borderTop && styles.border]}>
    <Icon gold name={icon} />
  </View>
);

const styles = StyleSheet.create({
  cell: {
    width: LayoutMetrics.listRowIconBoxWidth,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
  },
  border: { borderTopWidth: 1, borderColor: colors.context.brdLight },
});
