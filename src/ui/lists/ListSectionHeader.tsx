import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { HeroicCondensed } from '@/ui/theme/fonts';

/** The golden bar above the rows of a section. */
export const ListSectionHeader = ({ title, titleId }: { title?: string; titleId?: TextId }) => (
  <View style={styles.bar}>
    <TextPlain
      caps
      center
      white
      role="heading"
      size="medium"
      text={title}
      textId={titleId}
      textStyle={styles.title}
    />
  </View>
);

const styles = StyleSheet.create({
  bar: { minHeight: 28, justifyContent: 'center', backgroundColor: colors.identity.gold },
  title: { fontFamily: HeroicCondensed.Bold },
});
