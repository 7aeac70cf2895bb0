import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { colors } from '@/ui/theme/colors';

import { EditProfileComponent } from './EditProfileComponent';

/** The member's account details, or the login. */
export function EditProfileScene() {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && !isLoggedIn) dispatch(appLinkRequest(scenes.getMitVeloraScene()));
  }, [isFocused, isLoggedIn, dispatch]);

  return (
    <Page header="floating" style={styles.content}>
      <PageTitle
        size="xl"
        titleId="AppEditProfileSceneTitle"
        color={colors.identity.shopButtonGrey}
      />
      {isLoggedIn && <EditProfileComponent />}
    </Page>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 0 } });
