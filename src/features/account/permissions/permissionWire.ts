import type { Sent } from '@/server/records/sent';

/** A consent that the park asks for, from the list "permissions". */
export type PermissionWire = Sent<{
  Id: string;
  Type: number;
  Title: string;
  /** HTML. */
  Text: string;
  RemoveOnly: boolean;
  RemoveButtonText: string;
  AlertTitle: string;
  AlertBody: string;
  AlertButtonCancel: string;
  AlertButtonConfirm: string;
}>;
