import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextIconFont } from '@/ui/text/TextIconFont';
import { colors } from '@/ui/theme/colors';
import { HeroicCondensed } from '@/ui/theme/fonts';

type Props = { title?: string; titleId?: TextId };

/** The title of a group, between two ornaments. */
export const ShopHeader = (title: Props) => (
  <View style={styles.row}>
    <Img gold imageConfig={images.decorFleurLeft} style={styles.ornament} />
    <TextIconFont
      caps
      {...title}
      color={colors.identity.shopGrey}
      fontFamily={HeroicCondensed.Medium.fontFamily}
      fontSize={24}
    />
    <Img gold imageConfig={images.decorFleurRight} style={styles.ornament} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    marginHorizontal: 33,
    marginBottom: 14,
  },
  // As much as the title has.
  ornament: { marginTop: 5 },
});
