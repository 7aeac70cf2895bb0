/** Looks for tables for the party and the time that the visitor has chosen. */
export const searchTables = () => ({ type: 'SEARCH_TABLES' as const });
