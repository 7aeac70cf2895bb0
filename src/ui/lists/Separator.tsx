import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

type SeparatorProps = {
  text?: string;
  textId?: TextId;
  fontColor?: string;
  noMargin?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The title of a section, between two ornaments. Without a title it is only a gap. */
export function Separator({
  text,
  textId,
  fontColor = colors.identity.shopGrey,
  noMargin,
  style,
}: SeparatorProps) {
  const getText = useGetText();
  const title = text || getText(textId);
  return (
    <View style={[styles.row, !noMargin && styles.margins, style]}>
      {Boolean(title) && (
        <>
          <Img gold imageConfig={images.decorFleurLeft} width={13} />
          <TextPlain
            caps
            center
            role="heading"
            size="medium"
            text={title}
            color={fontColor}
            style={styles.caption}
            textStyle={styles.text}
          />
          <Img gold imageConfig={images.decorFleurRight} width={13} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  margins: { marginTop: 40, marginBottom: 20 },
  caption: { flexShrink: 1, paddingHorizontal: 15, marginBottom: 5 },
  text: condensed(24, 28),
});
