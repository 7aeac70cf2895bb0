/**
 * Gives or withdraws a consent. `onEnd` is called after the answer, also if the change failed. The
 * profile then has the current consents.
 */
export const changeProfilePermissionRequest = (
  permissionType: number,
  id: string | null,
  value: boolean,
  onEnd?: () => void,
) => ({
  type: 'CHANGE_PROFILE_PERMISSION_REQUEST' as const,
  permissionType,
  id,
  value,
  onEnd,
});

export const removeAllProfilePermissionsRequest = () => ({
  type: 'REMOVE_ALL_PROFILE_PERMISSIONS_REQUEST' as const,
});
