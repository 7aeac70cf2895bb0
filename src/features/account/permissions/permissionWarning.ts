import type { GetText } from '@/core/language/getText';
import type { TextId } from '@/core/language/textIds';
import type { Profile } from '@/features/member/profile/assembleProfile';
import { InterestType, PermissionType } from '@/features/member/profile/profileTypes';

import type { PermissionData } from './assemblePermissionsData';

/** Members of the loyalty programme lose their membership without this consent. */
export const PERMISSION_TYPE_FOR_ZUL_ALERT = PermissionType.VeloraAll;

type Warning = {
  title?: string;
  /** HTML. */
  body?: string;
  cancel?: string;
  confirm?: string;
  /** Shows the children's club's mascot next to the text. */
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

/** The warning before the member withdraws one consent; without `permission`, all of them. */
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
