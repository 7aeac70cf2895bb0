import { memo } from 'react';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { colors } from '@/ui/theme/colors';

import type { PermissionData } from './assemblePermissionsData';
import { CustomSwitch } from './CustomSwitch';
import { changeProfilePermissionRequest } from './permissionActions';
import { PermissionRow } from './PermissionRow';
import { PERMISSION_TYPE_FOR_ZUL_ALERT } from './permissionWarning';

type Props = {
  permission: PermissionData;
  /** Whether the member has given the consent. */
  selected: boolean;
};

/** A consent that can be given and withdrawn in the app. */
export const SimplePermissionComponent = memo(function SimplePermissionComponent({
  permission,
  selected,
}: Props) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const hasZul = useAppSelector(mitVeloraSelector.hasZul);
  const { type, title } = permission;
  const needsWarning = selected && hasZul && type === PERMISSION_TYPE_FOR_ZUL_ALERT;
  const warn = () =>
    void dispatch(appLinkRequest(mitVeloraScenes.getConfirmRemoveOnePermissionScene(permission)));
  return (
    <PermissionRow
      permission={permission}
      beside={
        <CustomSwitch
          aria-label={title}
          selected={selected}
          colorOn={colors.identity.gold}
          colorOff={colors.identity.lightGrey}
          textOn={getText('PermissionCenterToggleOn')}
          textOff={getText('PermissionCenterToggleOff')}
          onBeforeChange={needsWarning ? warn : undefined}
          onChange={(wanted, onEnd) =>
            dispatch(changeProfilePermissionRequest(type, null, wanted, onEnd))
          }
        />
      }
    />
  );
});
