import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { openDirectly } from '@/navigation/links/openOutside';
import { findWebPage } from '@/navigation/links/webUrl';
import { Button } from '@/ui/buttons/Button';
import { Frame } from '@/ui/layout/Frame';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { TextPlain } from '@/ui/text/TextPlain';

/** Shown when the phone's Android version is older than the park's server requires. */
export const AndroidKillSwitchScene = memo(function AndroidKillSwitchScene() {
  const getText = useGetText();
  // Without the server's texts this is not an address, but the text's id in brackets.
  const help = findWebPage(getText('UpgradeAndroidVersionSceneLink'));

  return (
    <Layout>
      <SceneBackground theme="light" />
      <Frame style={styles.page}>
        <View style={styles.message}>
          <HeadingDecor large caps={false} titleId="UpgradeAndroidVersionSceneTitle" />
          <TextPlain center size="medium" textId="UpgradeAndroidVersionSceneBody" />
        </View>
        {help && (
          <Button
            caps
            theme="dark"
            titleId="UpgradeAndroidVersionSceneButton"
            onPress={() => openDirectly(help)}
          />
        )}
      </Frame>
    </Layout>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, paddingVertical: 60 },
  message: { flex: 1, justifyContent: 'center', gap: 30 },
});
