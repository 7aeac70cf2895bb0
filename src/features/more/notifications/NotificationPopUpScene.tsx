import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { smallDevice } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { allowPushMessages } from '@/engagement/push/pushPermission';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { crashReporting } from '@/platform/crashReporting';
import { Button } from '@/ui/buttons/Button';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { useSubmit } from '@/ui/forms/useSubmit';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { PopUp } from '@/ui/layout/PopUp';
import { useVeil } from '@/ui/sheets/useVeil';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';

const { lastCheckPushGeneral, lastCheckPushZul, lastCheckPushMitVelora } = persistentStorage;

/**
 * The picture of each theme, and where to store the date of "later". The next question follows
 * after 30 days.
 */
const themes = {
  General: { picture: images.pushInfo, lastCheck: lastCheckPushGeneral },
  Zul: { picture: images.pushZul, lastCheck: lastCheckPushZul },
  MitVelora: { picture: images.pushInfo, lastCheck: lastCheckPushMitVelora },
};

const CLOSE_DELAY_MS = 200;

/** Asks for permission to send push messages, on top of the whole app. */
export function NotificationPopUpScene({ route }: SceneProps<'NOTIFICATION_POP_UP_SCENE'>) {
  const { theme } = route.params;
  const { picture, lastCheck } = themes[theme];

  const accept = useSubmit(() =>
    allowPushMessages().then(navigationService.goBack, (error: unknown) =>
      // The question stays open, and the user can still choose "later".
      crashReporting.recordError(error, 'Push permission'),
    ),
  );
  // The back button also means "later". Otherwise the question would come again at once.
  useEffect(() => () => lastCheck.set(Date.now()), [lastCheck]);
  const later = () => {
    lastCheck.set(Date.now());
    navigationService.goBack();
  };

  return (
    <PopUp {...useVeil(CLOSE_DELAY_MS)} style={styles.raised}>
      <Img imageConfig={picture} width={smallDevice ? 80 : 100} />
      <PageTitle titleId={`NotificationPopUp${theme}Title`} />
      <TextPlain center size="medium" textId={`NotificationPopUp${theme}Description`} />
      <View style={styles.buttons}>
        <Button titleId={`NotificationPopUp${theme}Accept`} onPress={accept} />
        <ButtonShy
          caps
          theme="grey"
          height={40}
          titleId={`NotificationPopUp${theme}Later`}
          onPress={later}
        />
      </View>
    </PopUp>
  );
}

const styles = StyleSheet.create({
  raised: { bottom: 20 },
  buttons: { alignSelf: 'stretch', gap: 10 },
});
