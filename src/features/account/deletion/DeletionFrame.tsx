import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';

/**
 * The frame of the deletion screens. `spaceAbove` keeps the first line below the header's button.
 */
export function DeletionFrame({
  spaceAbove = 60,
  children,
}: {
  spaceAbove?: number;
  children: ReactNode;
}) {
  const { top } = useSafeAreaInsets();
  return (
    <Layout style={{ paddingTop: top }}>
      <SceneBackground />
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: spaceAbove }]}>
        {children}
      </ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 32, paddingBottom: TAB_NAVIGATION_HEIGHT + 30 },
});
