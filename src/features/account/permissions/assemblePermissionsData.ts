import { assembleRecords } from '@/server/cache/assembleData';
import { flag, id, number, recordOf, text } from '@/server/records/readers';

import type { PermissionWire } from './permissionWire';

export const readPermission = recordOf<PermissionWire>()({
  id: id('Id'),
  /** A `PermissionType`. */
  type: number('Type', -1),
  title: text('Title', ''),
  /** HTML. */
  body: text('Text', ''),
  /** Can be withdrawn in the app, but not given. */
  removeOnly: flag('RemoveOnly'),
  removeButtonText: text('RemoveButtonText'),
  /** The question to confirm the withdrawal. */
  alertTitle: text('AlertTitle'),
  alertBody: text('AlertBody'),
  alertCancel: text('AlertButtonCancel'),
  alertConfirm: text('AlertButtonConfirm'),
});

/** A consent that the park asks for. */
export type PermissionData = ReturnType<typeof readPermission>;

export const assemblePermissionsData = assembleRecords(readPermission);
