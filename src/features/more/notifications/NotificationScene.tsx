import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { askForPushPermission, checkPushPermission } from '@/engagement/push/pushPermission';
import { appStateService } from '@/platform/appStateService';
import { pushPermission } from '@/platform/pushPermission';
import { Button } from '@/ui/buttons/Button';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';

type State = 'loading' | 'active' | 'inactive';

async function readState(isGiven: () => Promise<boolean>): Promise<State> {
  try {
    return (await isGiven()) ? 'active' : 'inactive';
  } catch (error) {
    console.log('Push permission:', error instanceof Error ? error.message : error);
    return 'inactive';
  }
}

const HOST = 'notificationScene';

/** Shows whether push messages are allowed, and opens the settings to change that. */
export function NotificationScene() {
  const [state, setState] = useState<State>('loading');
  const checkAgain = () => void readState(checkPushPermission).then(setState);

  useEffect(() => {
    // If the user has not decided yet, the phone asks at once: the user came here to change it.
    void readState(askForPushPermission).then(setState);
    appStateService.addToForegroundListener(HOST, checkAgain);
    return () => appStateService.removeFromForegroundListener(HOST);
  }, []);

  return (
    <Page header="floating" scrolling="never">
      <View style={styles.onePart} />
      <PageTitle
        adjustsFontSizeToFit
        numberOfLines={2}
        size="xl"
        titleId="MitVeloraNotificationTitle"
      />
      <View style={styles.onePart} />
      <View
        aria-hidden={state === 'loading'}
        style={[styles.about, state === 'loading' && styles.hidden]}
      >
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
          titleId="MitVeloraNotificationOpenSettings"
          style={styles.button}
          onPress={() => pushPermission.openSettings().then(checkAgain)}
        />
      </View>
      <View style={styles.threeParts} />
    </Page>
  );
}

const styles = StyleSheet.create({
  onePart: { flex: 1 },
  threeParts: { flex: 3 },
  about: { alignItems: 'center', gap: 20 },
  // Keeps its place, or the title would jump.
  hidden: { opacity: 0, pointerEvents: 'none' },
  button: { width: 250 },
});
