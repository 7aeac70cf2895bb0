import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isProduction } from '@/core/config/buildConfig';
import { keyboard } from '@/platform/keyboard';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { colors } from '@/ui/theme/colors';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';

import { DeveloperTools } from './DeveloperTools';
import { SettingRow } from './SettingRow';
import { shownSettings } from './settingsItems';

/** Settings for who builds and tests the app; visitors who get here find the language alone. */
export function SettingsScene() {
  // The values lie in the phone's store, which tells nobody of a change.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const { top } = useSafeAreaInsets();
  return (
    <Layout>
      <SceneBackground theme="light" />
      <keyboard.ScrollView contentContainerStyle={[styles.content, { paddingTop: top + 8 }]}>
        <Heading center size="large" caps={false} titleId="HeaderTitleSettings" />
        {shownSettings().map((setting) => (
          <SettingRow key={setting.titleId} setting={setting} onChange={redraw} />
        ))}
        {!isProduction() && (
          <>
            <View style={styles.line} />
            <DeveloperTools />
          </>
        )}
      </keyboard.ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: TAB_NAVIGATION_HEIGHT, paddingHorizontal: 20 },
  line: { backgroundColor: colors.context.brdLight, height: 1, marginVertical: 20 },
});
