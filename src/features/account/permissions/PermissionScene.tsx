import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { ArrowLink } from '@/ui/buttons/ArrowLink';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { permissionsDataSelector } from './permissionsDataSlice';
import { RemoveOnlyPermissionComponent } from './RemoveOnlyPermissionComponent';
import { SimplePermissionComponent } from './SimplePermissionComponent';

const { shopGrey, shopButtonGrey } = colors.identity;

/** Lets the member choose what the park may send messages about. */
export function PermissionScene() {
  const dispatch = useAppDispatch();
  const profile = useAppSelector(mitVeloraSelector.profile);
  const asked = useEqualSelector(permissionsDataSelector.permissions);
  const isHeld = ({ type }: { type: number }) =>
    Boolean(profile?.permissions.some((held) => held.type === type));

  return (
    <Page header="floating">
      {profile && (
        <>
          <View style={styles.intro}>
            <PageTitle size="xl" titleId="PermissionCenterTitle" style={styles.title} />
            <ParsedTextHtml center textId="PermissionCenterBody" color={shopGrey} fontSize={16} />
          </View>
          {asked
            .filter(({ removeOnly }) => !removeOnly)
            .map((permission) => (
              <SimplePermissionComponent
                key={permission.id}
                permission={permission}
                selected={isHeld(permission)}
              />
            ))}
          {asked
            .filter((permission) => permission.removeOnly && isHeld(permission))
            .map((permission) => (
              <RemoveOnlyPermissionComponent key={permission.id} permission={permission} />
            ))}
          <View style={styles.removeAll}>
            <TextPlain
              center
              size="intermediate"
              textId="RemoveAllPermissionsText"
              color={shopButtonGrey}
            />
            <ArrowLink
              titleId="RemoveAllPermissionsButton"
              onPress={() =>
                dispatch(appLinkRequest(mitVeloraScenes.getConfirmRemoveAllPermissionsScene()))
              }
            />
          </View>
        </>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  intro: { paddingBottom: 50 },
  title: { marginBottom: 10 },
  removeAll: {
    alignItems: 'center',
    paddingTop: 50,
    paddingBottom: 20,
    borderTopWidth: 1,
    borderColor: colors.context.bgDarkerTransparent,
  },
});
