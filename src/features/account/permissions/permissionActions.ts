/**
 * Gives or withdraws a consent. `onEnd` is told when the park has answered: then the profile has the
 * consents that hold, whatever became of the wish.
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
