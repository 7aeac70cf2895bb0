import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { smallDevice } from '@/core/config/buildConfig';
import { introNavigateNextRequest } from '@/core/start/introActions';
import { useAppDispatch } from '@/core/store/hooks';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { LogInComponent } from '@/features/member/gates/LogInComponent';
import { resetFlow } from '@/features/member/mitVeloraSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { headerRight, StackOptionsHeaderLeft } from '@/ui/headers/screenOptions';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Frame } from '@/ui/layout/Frame';
import { Layout } from '@/ui/layout/Layout';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';

const { INTRO, NONE } = MitVeloraFlowContexts;

/**
 * Less space on small phones, so that the button that skips the login is visible without scrolling.
 */
const [TOP, BETWEEN, ABOVE_SKIP] = smallDevice ? [12, 0, 0] : [40, 20, 30];

/** Offers the login, after a start or to a buyer without an account. */
export function IntroAskMitVeloraScene({ route }: SceneProps<'INTRO_ASK_MIT_VELORA_SCENE'>) {
  const { context = NONE } = route.params;
  const isIntro = context === INTRO;
  const dispatch = useAppDispatch();
  const navigation = useNavigation<NativeStackNavigationProp<Record<string, object>>>();
  const { top, bottom } = useSafeAreaInsets();

  useLayoutEffect(() => {
    if (isIntro) return;
    navigation.setOptions({
      ...StackOptionsHeaderLeft,
      gestureEnabled: true,
      headerRight: () => headerRight({ onPress: () => navigation.popToTop() }),
    });
  }, [isIntro, navigation]);

  const skip = () => {
    // The front page then asks about push messages, as after a login.
    dispatch(resetFlow({ asLogin: false, context: INTRO }));
    dispatch(introNavigateNextRequest(true));
  };

  return (
    <Layout>
      <SceneBackground theme="light" />
      <OverflowScrollView>
        <Frame style={{ paddingTop: top + TOP, paddingBottom: bottom + 20 }}>
          <View style={styles.logo}>
            <Img imageConfig={images.veloraLogo} />
          </View>
          <LogInComponent
            titleId="AskForMitVeloraTitle"
            bodyId="AskForMitVeloraText"
            context={context}
          />
          {isIntro && (
            <ButtonShy
              bold
              theme="grey"
              size="medium"
              titleId="AskForMitVeloraSkip"
              style={styles.skip}
              onPress={skip}
            />
          )}
        </Frame>
      </OverflowScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  logo: { alignItems: 'center', marginBottom: BETWEEN },
  skip: { marginTop: ABOVE_SKIP },
});
