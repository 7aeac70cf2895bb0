import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { smallDevice } from '@/core/config/buildConfig';
import type { TextId } from '@/core/language/textIds';
import { nativeDriver } from '@/platform/nativeDriver';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = {
  textId: TextId;
  /** Shows a warning instead of the text, because the card in front needs an action. */
  warns: boolean;
};

const FADE_OUT_MS = 300;
const FADE_IN_MS = 800;

/** Opacity that fades out fast and fades in slowly. */
function useFade(isShown: boolean) {
  const [opacity] = useState(() => new Animated.Value(isShown ? 1 : 0));
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: isShown ? 1 : 0,
      duration: isShown ? FADE_IN_MS : FADE_OUT_MS,
      useNativeDriver: nativeDriver,
    }).start();
  }, [isShown, opacity]);
  return { opacity };
}

/** The line of text above a stack. */
export const CarouselHeader = ({ textId, warns }: Props) => (
  <View style={styles.strip}>
    <Animated.View aria-hidden={warns} style={[styles.layer, useFade(!warns)]}>
      <TextPlain
        center
        noPadding
        size="tiny"
        textId={textId}
        color={colors.identity.shopButtonGrey}
      />
    </Animated.View>
    <Animated.View aria-hidden={!warns} style={[styles.layer, useFade(warns)]}>
      <Img aria-hidden imageConfig={images.warningDiamond} />
      <TextPlain
        center
        noPadding
        size="tiny"
        textId="RecommendedActionFunctionalWarningTitle"
        color={colors.identity.darkRed}
      />
    </Animated.View>
  </View>
);

const styles = StyleSheet.create({
  strip: { height: 18, marginTop: smallDevice ? 5 : 12, pointerEvents: 'none' },
  layer: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
});
