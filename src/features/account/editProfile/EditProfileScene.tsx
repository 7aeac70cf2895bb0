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

/** What the park knows of a member, and the ways to change it. */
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
  /** The first line stands below the round button. */
  content: { paddingTop: 60, paddingBottom: TAB_NAVIGATION_HEIGHT },
});
