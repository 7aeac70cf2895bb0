import { memo } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { openDirectly } from '@/navigation/links/openOutside';
import { completeWebUrl } from '@/navigation/links/webUrl';
import { Button } from '@/ui/buttons/Button';
import { Frame } from '@/ui/layout/Frame';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { TextPlain } from '@/ui/text/TextPlain';

/** Shown when the phone's Android version is older than the park's server requires. */
export const AndroidKillSwitchScene = memo(function AndroidKillSwitchScene() {
  const getText = useGetText();
  // A web page, or a page in the store ("market://…"). Empty without the server's texts.
  const help = completeWebUrl(getText('UpgradeAndroidVersionSceneLink', ' '));

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <SceneBackground theme="light" />
      <Frame style={styles.page}>
        <View style={styles.message}>
          <HeadingDecor large caps={false} titleId="UpgradeAndroidVersionSceneTitle" />
          <TextPlain center size="medium" textId="UpgradeAndroidVersionSceneBody" />
        </View>
        {help !== '' && (
          <Button
            size="intermediate"
            theme="dark"
            titleId="UpgradeAndroidVersionSceneButton"
            onPress={() => openDirectly(help)}
          />
        )}
      </Frame>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flex: 1, paddingVertical: 60 },
  message: { flex: 1, justifyContent: 'center', gap: 30 },
});
