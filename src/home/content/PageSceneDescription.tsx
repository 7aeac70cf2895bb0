import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ButtonWrapper } from '../../ui/buttons/ButtonWrapper';
import { images } from '../../ui/images/images';
import { Img } from '../../ui/images/Img';
import { ParsedTextHtml } from '../../ui/text/ParsedTextHtml';
import { TextView } from '../../ui/text/TextView';
import { colors } from '../../ui/theme/colors';
import { HeroicCondensed } from '../../ui/theme/fonts';

import type { ContentPage } from './contentPage';

export type PageSceneDescriptionProps = {
  page: ContentPage;
  style?: StyleProp<ViewStyle>;
  /** A line below the text that leads to the map. */
  showOnMap?: boolean;
  onShowMap?: () => void;
};

/** The text of a content page; without one there is nothing, not even the way to the map. */
export function PageSceneDescription({
  page,
  style,
  showOnMap,
  onShowMap,
}: PageSceneDescriptionProps) {
  const text = page.details?.pageText;
  if (!text) return null;
  return (
    <View style={[styles.box, style]}>
      <ParsedTextHtml
        color={colors.identity.shopButtonGrey}
        fontSize={15}
        lineHeight={23}
        text={text}
      />
      {showOnMap && (
        <ButtonWrapper onPress={onShowMap} style={styles.line}>
          <TextView caps noPadding textId="EVENT_BUTTON_MAP" colorId="shopButtonGrey" font={font} />
          <View style={styles.badge}>
            <Img imageConfig={images.arrowRight} tintColor={colors.identity.ivory} width={12} />
          </View>
        </ButtonWrapper>
      )}
    </View>
  );
}

const font = { fontFamily: HeroicCondensed.Bold, fontSize: 20, lineHeight: 24 };

const styles = StyleSheet.create({
  box: { marginHorizontal: 33, marginVertical: 20 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 10 },
  badge: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: colors.identity.gold,
  },
});
