import { StyleSheet, View } from 'react-native';

import { ProductTag } from '@/features/zul/tiles/ProductTag';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';

const { gold, ivory } = colors.identity;

/** Marks a benefit that is only for holders of the gold season card. */
export const GoldExclusive = () => (
  <View style={styles.row}>
    <View style={styles.line} />
    <Img aria-hidden imageConfig={images.zulOrnament} />
    <ProductTag backgroundColor={gold} fontColor={ivory} textId="ZulBenefitOnlyForGoldcard" />
    <Img aria-hidden imageConfig={images.zulOrnament} style={styles.turned} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  line: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: gold },
  turned: { transform: [{ rotate: '180deg' }] },
});
