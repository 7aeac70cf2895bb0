/** The names of the server's lists and of their requests. Only types: the tables belong to the app. */
export type { DataGroupName } from '@/app/dataTypes/dataGroups';
export type { DataName } from '@/app/dataTypes/dataTypes';
