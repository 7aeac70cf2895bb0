import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ArrowLink } from '@/ui/buttons/ArrowLink';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

import type { ContentPage } from './contentPage';

type PageSceneDescriptionProps = {
  page: ContentPage;
  style?: StyleProp<ViewStyle>;
  /** Adds a link to the map below the text. */
  showOnMap?: boolean;
  onShowMap?: () => void;
};

/** The text of a content page. Without a text nothing is shown, not even the link to the map. */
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
        <ArrowLink size="xl" titleId="EVENT_BUTTON_MAP" style={styles.line} onPress={onShowMap} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginHorizontal: 33, marginVertical: 20 },
  line: { alignSelf: 'flex-start' },
});
