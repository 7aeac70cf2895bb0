import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { askForPushPermission } from '@/engagement/push/pushPermission';
import { pushPermission } from '@/platform/pushPermission';
import { Button } from '@/ui/buttons/Button';
import { Frame } from '@/ui/layout/Frame';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type State = 'loading' | 'active' | 'inactive';

/** Opening the page is the wish to change something, so the phone's question comes at once. */
async function readState(): Promise<State> {
  try {
    return (await askForPushPermission()) ? 'active' : 'inactive';
  } catch (error) {
    console.log('Push permission:', error instanceof Error ? error.message : error);
    return 'inactive';
  }
}

/** Tells whether push messages may come, and leads to where that is changed. */
export function NotificationScene() {
  const [state, setState] = useState<State>('loading');
  const { top } = useSafeAreaInsets();

  useEffect(() => {
    void readState().then(setState);
  }, []);

  return (
    <Layout style={{ paddingTop: top }}>
      <SceneBackground />
      <View style={styles.onePart} />
      <Frame>
        <Heading
          center
          adjustsFontSizeToFit
          numberOfLines={2}
          size="xl"
          caps={false}
          titleId="MitVeloraNotificationTitle"
          color={colors.identity.shopGrey}
        />
      </Frame>
      <View style={styles.onePart} />
      {state !== 'loading' && (
        <Frame narrow style={styles.about}>
          <TextPlain
            bold
            center
            size="large"
            textId={
              state === 'active' ? 'MitVeloraNotificationActive' : 'MitVeloraNotificationInActive'
            }
          />
          <TextPlain center size="medium" textId="MitVeloraNotificationReason" />
          <Button
            round
            caps
            size="button"
            titleId="MitVeloraNotificationOpenSettings"
            style={styles.button}
            onPress={pushPermission.openSettings}
          />
        </Frame>
      )}
      <View style={styles.threeParts} />
    </Layout>
  );
}

const styles = StyleSheet.create({
  onePart: { flex: 1 },
  threeParts: { flex: 3 },
  about: { alignItems: 'center', gap: 20 },
  button: { width: 250 },
});
