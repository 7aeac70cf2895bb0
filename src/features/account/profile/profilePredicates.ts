import type { Profile } from './assembleProfile';
import { PermissionTypeText } from './profileTypes';

type Maybe = Profile | null | undefined;

const hasPermission = (typeText: string) => (profile: Maybe) =>
  Boolean(profile?.permissions.some((permission) => permission.typeText === typeText));

/** The park may write to the member. */
export const hasVeloraAllPermission = hasPermission(PermissionTypeText.VeloraAll);
/** The park may write about the member's own season cards. */
export const hasMembershipServicePermission = hasPermission(PermissionTypeText.Membership);
