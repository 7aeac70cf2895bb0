import { assembleData, type DataAnswer } from '@/server/cache/assembleData';

import type { PermissionWire } from './permissionWire';

/** A consent that the park asks for. */
export type PermissionData = {
  id: string;
  /** A `PermissionType`. */
  type: number;
  title: string;
  /** HTML. */
  body: string;
  /** Can be withdrawn in the app, but not given. */
  removeOnly?: boolean;
  removeButtonText?: string;
  /** The question before it is withdrawn. */
  alertTitle?: string;
  alertBody?: string;
  alertCancel?: string;
  alertConfirm?: string;
};

const toPermission = ({ id }: { id: string }, wire: PermissionWire): PermissionData => ({
  id,
  type: wire.Type,
  title: wire.Title,
  body: wire.Text,
  removeOnly: wire.RemoveOnly,
  removeButtonText: wire.RemoveButtonText,
  alertTitle: wire.AlertTitle,
  alertBody: wire.AlertBody,
  alertCancel: wire.AlertButtonCancel,
  alertConfirm: wire.AlertButtonConfirm,
});

export const assemblePermissionsData = (
  answer: DataAnswer<PermissionWire>,
  stored: PermissionData[] | null,
) => assembleData(answer, stored, toPermission);
