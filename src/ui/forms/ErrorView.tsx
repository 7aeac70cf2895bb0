import { StyleSheet, View } from 'react-native';

import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';

/** Marks a field in error, at its right end. */
export const ErrorView = () => (
  <View aria-hidden style={styles.box}>
    <Img imageConfig={images.alert} tintColor={colors.identity.badRed} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 16,
    width: 20,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
