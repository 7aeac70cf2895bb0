import { StyleSheet, View } from 'react-native';

import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

const Check = () => (
  <View style={styles.badge}>
    <Img imageConfig={images.check} tintColor={colors.identity.white} width={18} />
  </View>
);

/** Covers a voucher code that was already used. */
export const UsedVeil = () => (
  <View aria-hidden style={styles.over}>
    <View style={styles.veil} />
    <Check />
  </View>
);

/** Replaces a voucher that the staff marked as used. */
export const VoucherUsed = () => (
  <View style={styles.card}>
    <Check />
  </View>
);

const styles = StyleSheet.create({
  badge: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.identity.black,
  },
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  veil: {
    ...StyleSheet.absoluteFill,
    borderRadius: 10,
    backgroundColor: colors.identity.white,
    opacity: 0.8,
  },
  card: {
    ...boxShadow,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 30,
    borderRadius: 10,
    backgroundColor: colors.identity.white,
  },
});
