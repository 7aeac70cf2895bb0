import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { TextId } from '@/core/language/textIds';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';
import { useStatusBar } from '@/ui/theme/useStatusBar';

type Props = { titleId: TextId; textId?: TextId; children?: ReactNode };

/** A page of the account about what is paid again and again. */
export function SubscriptionPage({ titleId, textId, children }: Props) {
  const { top } = useSafeAreaInsets();
  useStatusBar();
  return (
    <Layout style={{ paddingTop: top }}>
      <SceneBackground />
      <ScrollView contentContainerStyle={styles.content}>
        <Heading center caps={false} size="xl" titleId={titleId} color={colors.identity.shopGrey} />
        {textId && (
          <TextPlain center size="medium" textId={textId} color={colors.identity.shopGrey} />
        )}
        {children}
      </ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  /** The first line stands below the header's round button. */
  content: { paddingTop: 60, paddingHorizontal: 26, paddingBottom: TAB_NAVIGATION_HEIGHT + 40 },
});
