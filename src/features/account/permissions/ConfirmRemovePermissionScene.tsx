import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { ArrowLink } from '@/ui/buttons/ArrowLink';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Page } from '@/ui/layout/Page';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

import {
  changeProfilePermissionRequest,
  removeAllProfilePermissionsRequest,
} from './permissionActions';
import { getPermissionWarning } from './permissionWarning';

const mascot = { topIcon: images.alertTumel, topIconSize: 120, noTint: true };

/** Explains the consequences before the member withdraws one consent or all of them. */
export function ConfirmRemovePermissionScene({
  route,
}: SceneProps<'CONFIRM_REMOVE_PERMISSION_SCENE'>) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const getText = useGetText();
  const hasZul = useAppSelector(mitVeloraSelector.hasZul);
  const interests = useAppSelector(mitVeloraSelector.interests);
  const { permission, removeAll } = route.params;
  if (!permission && !removeAll) return null;

  const warning = getPermissionWarning(
    removeAll ? undefined : permission,
    { hasZul, interests },
    getText,
  );
  // Ignores a second tap while the screen closes.
  const leave = () => void (navigation.isFocused() && navigation.goBack());
  const confirm = () => {
    if (!navigation.isFocused()) return;
    dispatch(
      permission && !removeAll
        ? changeProfilePermissionRequest(permission.type, null, false)
        : removeAllProfilePermissionsRequest(),
    );
    leave();
  };
  return (
    <Page header="floating">
      <HeadingDecor
        title={warning.title}
        color={colors.identity.shopGrey}
        style={styles.title}
        {...(warning.hasMascot && mascot)}
      />
      <ParsedTextHtml center text={warning.body} color={colors.identity.shopGrey} fontSize={16} />
      <Button title={warning.cancel} outerStyle={styles.cancel} onPress={leave} />
      <ArrowLink title={warning.confirm} style={styles.confirm} onPress={confirm} />
    </Page>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 33, marginBottom: 30 },
  cancel: { marginTop: 40 },
  confirm: { marginTop: 20 },
});
