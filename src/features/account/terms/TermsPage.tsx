import { useIsFocused } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

const { shopGrey } = colors.identity;

type Props = {
  titleId: TextId;
  textId: TextId;
  /** The header lies over the page. */
  underHeader?: boolean;
};

/** A long text to be agreed with. Its bold runs are headings. */
export function TermsPage({ titleId, textId, underHeader }: Props) {
  const getText = useGetText();
  const isFocused = useIsFocused();
  const { top, bottom } = useSafeAreaInsets();
  const text = getText(textId).replace(/<(\/?)strong/g, '<$1h4');
  const room = { paddingTop: underHeader ? top + 60 : 55, paddingBottom: bottom + 24 };
  return (
    <Layout>
      <SceneBackground />
      <ScrollView contentContainerStyle={[styles.content, room]}>
        <Heading
          center
          adjustsFontSizeToFit
          size="large"
          caps={false}
          numberOfLines={2}
          titleId={titleId}
          color={shopGrey}
          style={styles.title}
        />
        {isFocused && <ParsedTextHtml text={text} color={shopGrey} fontSize={15} />}
      </ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24 },
  title: { marginBottom: 18 },
});
