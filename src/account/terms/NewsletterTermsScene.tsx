import { useIsFocused } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetText } from '../../core/language/useGetText';
import { Layout } from '../../ui/layout/Layout';
import { SceneBackground } from '../../ui/layout/SceneBackground';
import { Heading } from '../../ui/text/Heading';
import { ParsedTextHtml } from '../../ui/text/ParsedTextHtml';
import { colors } from '../../ui/theme/colors';

const { shopGrey } = colors.identity;

/** What a consent to news by e-mail means. Its bold runs are headings. */
export function NewsletterTermsScene() {
  const getText = useGetText();
  const isFocused = useIsFocused();
  const { bottom } = useSafeAreaInsets();
  const terms = getText('NewsletterTermsAndConditions').replace(/<(\/?)strong/g, '<$1h4');
  return (
    <Layout>
      <SceneBackground />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
        <Heading
          center
          adjustsFontSizeToFit
          size="large"
          caps={false}
          numberOfLines={2}
          titleId="EmailPermissionNavTitle"
          color={shopGrey}
          style={styles.title}
        />
        {isFocused && <ParsedTextHtml text={terms} color={shopGrey} fontSize={15} />}
      </ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 40, paddingHorizontal: 24 },
  title: { paddingVertical: 15 },
});
