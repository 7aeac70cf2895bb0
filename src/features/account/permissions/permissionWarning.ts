import type { GetText } from '@/core/language/getText';
import type { TextId } from '@/core/language/textIds';
import type { Profile } from '@/features/account/profile/assembleProfile';
import { InterestType, PermissionType } from '@/features/account/profile/profileTypes';

import type { PermissionData } from './assemblePermissionsData';

/** Without this consent a member of the loyalty programme loses it. */
export const PERMISSION_TYPE_FOR_ZUL_ALERT = PermissionType.VeloraAll;

type Warning = {
  title?: string;
  /** HTML. */
  body?: string;
  cancel?: string;
  confirm?: string;
  /** The children's club has its mascot say it. */
  hasMascot?: boolean;
};

type TextGroup =
  | 'AlertRemoveAllPermissions'
  | 'AlertRemoveAllPermissionsTumle'
  | 'AlertRemovePermissionZul';

const fromTexts = (getText: GetText, group: TextGroup): Warning => ({
  title: getText(`${group}Title` satisfies TextId),
  body: getText(`${group}Body` satisfies TextId),
  cancel: getText(`${group}CancelButton` satisfies TextId),
  confirm: getText(`${group}ConfirmButton` satisfies TextId),
});

type Member = { hasZul: boolean; interests?: Profile['interests'] };

/** What the member is told before a consent, or without one all of them, are withdrawn. */
export function getPermissionWarning(
  permission: PermissionData | undefined,
  { hasZul, interests = [] }: Member,
  getText: GetText,
): Warning {
  if (!permission) return fromTexts(getText, 'AlertRemoveAllPermissions');
  if (hasZul && permission.type === PERMISSION_TYPE_FOR_ZUL_ALERT) {
    const isInChildrensClub = interests.some(({ type }) => type === InterestType.TumleBold);
    return isInChildrensClub
      ? { ...fromTexts(getText, 'AlertRemoveAllPermissionsTumle'), hasMascot: true }
      : fromTexts(getText, 'AlertRemovePermissionZul');
  }
  return {
    title: permission.alertTitle,
    body: permission.alertBody,
    cancel: permission.alertCancel,
    confirm: permission.alertConfirm,
  };
}
