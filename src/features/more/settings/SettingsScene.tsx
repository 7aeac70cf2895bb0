import { StyleSheet, View } from 'react-native';

import { isProduction } from '@/core/config/buildConfig';
import { Page } from '@/ui/layout/Page';
import { Heading } from '@/ui/text/Heading';
import { colors } from '@/ui/theme/colors';

import { DeveloperTools } from './DeveloperTools';
import { SettingRow } from './SettingRow';
import { shownSettings } from './settingsItems';

/**
 * Settings for developers and testers. Visitors who open this page can only change the language.
 */
export function SettingsScene() {
  return (
    <Page scrolling="form" style={styles.content}>
      <Heading center size="large" caps={false} titleId="HeaderTitleSettings" />
      {shownSettings().map((setting) => (
        <SettingRow key={setting.titleId} setting={setting} />
      ))}
      {!isProduction() && (
        <>
          <View style={styles.line} />
          <DeveloperTools />
        </>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20 },
  line: { backgroundColor: colors.context.brdLight, height: 1, marginVertical: 20 },
});
