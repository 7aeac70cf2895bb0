/**
 * The names of the server's lists and requests. Only types are imported, because the tables are in
 * `app`.
 */
export type { DataGroupName } from '@/app/dataTypes/dataGroups';
export type { DataName } from '@/app/dataTypes/dataTypes';
