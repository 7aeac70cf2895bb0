import { StyleSheet, View } from 'react-native';

import type { ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = {
  icon?: ImageConfig;
  headline?: string;
  subHeadline?: string;
  /** Adds a line above, for the first row. */
  first?: boolean;
};

/** A fact about an event next to an icon. Not shown without text. */
export function EventFactRow({ icon, headline, subHeadline, first }: Props) {
  if (!headline && !subHeadline) return null;
  return (
    <View style={[styles.row, first && styles.first]}>
      <View style={styles.icon}>
        <Img imageConfig={icon} tintColor={colors.identity.shopButtonGrey} />
      </View>
      <View style={styles.texts}>
        {Boolean(headline) && (
          <TextPlain
            bold
            size="intermediate"
            color={colors.identity.shopButtonGrey}
            text={headline}
          />
        )}
        {Boolean(subHeadline) && (
          <TextPlain color={colors.identity.shopButtonGrey} text={subHeadline} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginHorizontal: 33,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.context.bgDarkerTransparent,
  },
  first: { borderTopWidth: 1 },
  icon: { width: 28, alignItems: 'center' },
  texts: { flex: 1 },
});
