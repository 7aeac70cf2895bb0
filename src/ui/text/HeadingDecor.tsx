import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { images, type ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';
import { FontPresets, Georgia } from '@/ui/theme/fonts';

import { TextPlain } from './TextPlain';
import { TextView } from './TextView';
import { useSpokenTitle } from './useSpokenTitle';

export type HeadingDecorProps = {
  title?: string;
  titleId?: TextId;
  color?: string;
  large?: boolean;
  caps?: boolean;
  center?: boolean;
  description?: string;
  descriptionId?: TextId;
  descriptionGold?: boolean;
  descriptionItalic?: boolean;
  topIcon?: ImageConfig;
  topIconTint?: string;
  topIconSize?: number;
  noTint?: boolean;
  /** Adds a margin of 20 points above and 40 below. */
  defaultMargin?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * A title between two ornaments, with a description below. An empty title leaves only the upper
 * ornament.
 */
export function HeadingDecor({
  title,
  titleId,
  color,
  large,
  caps,
  center = true,
  description,
  descriptionId,
  descriptionGold = true,
  descriptionItalic = false,
  topIcon = images.decorFleurUp,
  topIconTint = colors.identity.gold,
  topIconSize,
  noTint = false,
  defaultMargin,
  style,
}: HeadingDecorProps) {
  const getText = useGetText();
  const words = title || getText(titleId);
  useSpokenTitle(words);
  return (
    <View style={[styles.column, defaultMargin && styles.margins, style]}>
      <Img
        imageConfig={topIcon}
        tintColor={noTint ? undefined : topIconTint}
        style={topIconSize ? { width: topIconSize, height: topIconSize } : undefined}
        resizeMode={topIconSize ? 'contain' : undefined}
      />
      {Boolean(words) && (
        <>
          <TextView
            role="heading"
            text={words}
            caps={caps}
            center={center}
            color={color}
            font={large ? FontPresets.headerXl : FontPresets.headerStd}
          />
          <Img gold imageConfig={images.decorFleurDown} style={styles.below} />
        </>
      )}
      {(description || descriptionId) && (
        <TextPlain
          center
          size="medium"
          text={description}
          textId={descriptionId}
          color={colors.identity[descriptionGold ? 'gold' : 'shopButtonGrey']}
          style={styles.description}
          textStyle={descriptionItalic ? Georgia.italic : undefined}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'center' },
  margins: { marginTop: 20, marginBottom: 40 },
  below: { marginTop: 5 },
  description: { alignSelf: 'stretch', marginTop: 20 },
});
