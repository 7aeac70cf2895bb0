import type { Profile } from './assembleProfile';
import { PermissionTypeText } from './profileTypes';

type Maybe = Profile | null | undefined;

const hasPermission = (typeText: string) => (profile: Maybe) =>
  Boolean(profile?.permissions.some((permission) => permission.typeText === typeText));

/** Whether the park may send messages to the member. */
export const hasVeloraAllPermission = hasPermission(PermissionTypeText.VeloraAll);
/** Whether the park may send messages about the member's season cards. */
export const hasMembershipServicePermission = hasPermission(PermissionTypeText.Membership);
