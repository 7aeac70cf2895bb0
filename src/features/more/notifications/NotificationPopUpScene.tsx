import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { smallDevice } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { allowPushMessages } from '@/engagement/push/pushPermission';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { crashReporting } from '@/platform/crashReporting';
import { Button } from '@/ui/buttons/Button';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { useVeil } from '@/ui/sheets/useVeil';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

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
  const veil = useVeil(CLOSE_DELAY_MS);
  const { top, bottom } = useSafeAreaInsets();

  const accept = () =>
    allowPushMessages().then(navigationService.goBack, (error: Error) =>
      // The question stays open, and the user can still choose "later".
      crashReporting.recordError(error, 'Push permission'),
    );
  const later = () => {
    lastCheck.set(Date.now());
    navigationService.goBack();
  };

  return (
    <View role="dialog" aria-modal style={styles.screen}>
      <Animated.View style={[styles.veil, { opacity: veil }]} />
      <View style={[styles.card, { marginTop: top + 60, marginBottom: bottom + 100 }]}>
        <SceneBackground />
        <OverflowScrollView contentContainerStyle={styles.content}>
          <Img imageConfig={picture} width={smallDevice ? 80 : 100} />
          <Heading
            center
            size="large"
            caps={false}
            color={colors.identity.shopGrey}
            titleId={`NotificationPopUp${theme}Title`}
          />
          <TextPlain center size="medium" textId={`NotificationPopUp${theme}Description`} />
          <View style={styles.buttons}>
            <Button
              round
              caps
              size="button"
              titleId={`NotificationPopUp${theme}Accept`}
              onPress={accept}
            />
            <ButtonShy
              caps
              theme="grey"
              height={40}
              titleId={`NotificationPopUp${theme}Later`}
              onPress={later}
            />
          </View>
        </OverflowScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: colors.identity.black },
  card: { flex: 1, marginHorizontal: 40, overflow: 'hidden', borderRadius: 20 },
  content: { alignItems: 'center', gap: 8, justifyContent: 'space-evenly', padding: 20 },
  buttons: { alignSelf: 'stretch', gap: 10 },
});
