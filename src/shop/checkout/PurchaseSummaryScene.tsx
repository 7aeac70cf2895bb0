import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Layout } from '../../ui/layout/Layout';
import { SceneBackground } from '../../ui/layout/SceneBackground';

import { ShopSummary } from './ShopSummary';

/** What is about to be bought, and its terms. Tickets have the basket's own screen for that. */
export function PurchaseSummaryScene() {
  const { top } = useSafeAreaInsets();
  return (
    <Layout>
      <SceneBackground theme="light" />
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + 30 }]}>
        <ShopSummary />
      </ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 26 } });
