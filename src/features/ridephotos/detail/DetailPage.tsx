import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { TextId } from '@/core/language/textIds';
import { Layout } from '@/ui/layout/Layout';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { colors } from '@/ui/theme/colors';

type Props = { titleId: TextId; children: ReactNode };

/** The page of one photo or film. */
export function DetailPage({ titleId, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Layout>
      <SceneBackground />
      <OverflowScrollView
        contentContainerStyle={[
          styles.content,
          { paddingTop: top + 70, paddingBottom: bottom + 40 },
        ]}
      >
        <Heading center size="xl" caps={false} titleId={titleId} color={colors.identity.shopGrey} />
        {children}
      </OverflowScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', gap: 20, paddingHorizontal: 24 },
});
