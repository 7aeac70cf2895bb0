import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { colors } from '@/ui/theme/colors';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';

import { EditProfileComponent } from './EditProfileComponent';

/** The member's account details, or the login. */
export function EditProfileScene() {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const isFocused = useIsFocused();
  const { top } = useSafeAreaInsets();
  useEffect(() => {
    if (isFocused && !isLoggedIn) dispatch(appLinkRequest(scenes.getMitVeloraScene()));
  }, [isFocused, isLoggedIn, dispatch]);

  return (
    <Layout style={{ paddingTop: top }}>
      <SceneBackground />
      <ScrollView contentContainerStyle={styles.content}>
        <Heading
          center
          size="xl"
          caps={false}
          titleId="AppEditProfileSceneTitle"
          color={colors.identity.shopButtonGrey}
        />
        {isLoggedIn && <EditProfileComponent />}
      </ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  /** Keeps the first line below the header's round button. */
  content: { paddingTop: 60, paddingBottom: TAB_NAVIGATION_HEIGHT },
});
