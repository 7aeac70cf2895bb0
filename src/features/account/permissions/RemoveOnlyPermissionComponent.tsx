import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { TextPlain } from '@/ui/text/TextPlain';

import type { PermissionData } from './assemblePermissionsData';
import { PermissionRow } from './PermissionRow';

/** A consent that was given elsewhere and can only be withdrawn in the app. */
export const RemoveOnlyPermissionComponent = memo(function RemoveOnlyPermissionComponent({
  permission,
}: {
  permission: PermissionData;
}) {
  const dispatch = useAppDispatch();
  const { title, removeButtonText } = permission;
  const warn = () =>
    dispatch(appLinkRequest(mitVeloraScenes.getConfirmRemoveOnePermissionScene(permission)));
  return (
    <PermissionRow permission={permission}>
      {removeButtonText && (
        <ButtonWrapper
          aria-label={`${removeButtonText}, ${title}`}
          style={styles.remove}
          onPress={warn}
        >
          <TextPlain gold size="small" text={removeButtonText} />
        </ButtonWrapper>
      )}
    </PermissionRow>
  );
});

const styles = StyleSheet.create({
  remove: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
});
