import { StyleSheet, View } from 'react-native';

import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';

export const RoundArrow = () => (
  <View aria-hidden style={styles.circle}>
    <Img imageConfig={images.arrowRight} width={14} tintColor={colors.identity.white} />
  </View>
);

const styles = StyleSheet.create({
  circle: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.identity.gold,
  },
});
