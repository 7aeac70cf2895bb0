import { useIsFocused } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

const { shopGrey } = colors.identity;

type Props = {
  titleId: TextId;
  textId: TextId;
};

/** Bold text at the start of a paragraph. In the middle of a sentence it stays bold. */
const boldStart = /(^|>)(\s*)<strong\b([^>]*)>([^]*?)<\/strong>/g;

/** A long text with terms. Bold text at the start of a paragraph is shown as a heading. */
export function TermsPage({ titleId, textId }: Props) {
  const getText = useGetText();
  const isFocused = useIsFocused();
  const text = getText(textId).replace(boldStart, '$1$2<h4$3>$4</h4>');
  return (
    <Page header="floating" style={styles.content}>
      <PageTitle adjustsFontSizeToFit numberOfLines={2} titleId={titleId} style={styles.title} />
      {isFocused && <ParsedTextHtml text={text} color={shopGrey} fontSize={15} />}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24 },
  title: { marginBottom: 18 },
});
