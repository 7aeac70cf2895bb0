import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { LogInComponent } from '@/features/member/gates/LogInComponent';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { handleRidePhotosLinkRequest } from '@/features/ridephotos/ridePhotoActions';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { Page } from '@/ui/layout/Page';
import { removeScreen } from '@/ui/sheets/removeScreen';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

/** Asks the user to log in, because ride photos are saved in the account. */
export function PreLoginScene({ route }: SceneProps<'PRE_LOGIN_RIDE_PHOTOS_SCENE'>) {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const { emailIsVerified } = useAppSelector(mitVeloraSelector.flow);
  const { key } = route;
  useEffect(() => {
    if (!isLoggedIn) return;
    // Remove this screen by key, because login screens may still be above it.
    removeScreen(key);
    if (!emailIsVerified) dispatch(handleRidePhotosLinkRequest());
    // A new member who has just confirmed the address is now asked for personal details. The photos
    // open beneath that form.
    else if (!navigationService.isPaying())
      dispatch(appLinkRequest(scenes.getMitVeloraScene('tourPhotos')));
  }, [dispatch, isLoggedIn, emailIsVerified, key]);
  return (
    <Page header="floating" style={styles.content}>
      <PageTitle size="xl" titleId="AppRidePhotosPreLoginTitle" />
      <TextPlain
        center
        size="intermediate"
        textId="AppRidePhotosPreLoginBody"
        color={colors.identity.shopGrey}
      />
      <LogInComponent context={MitVeloraFlowContexts.RIDEPHOTOS} />
    </Page>
  );
}

const styles = StyleSheet.create({ content: { justifyContent: 'center' } });
