import { StyleSheet, View } from 'react-native';

import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';

/** The error mark at the right end of a field. */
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
