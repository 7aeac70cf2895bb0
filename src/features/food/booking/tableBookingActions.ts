/** Searches for tables for the selected number of persons and time. */
export const searchTables = () => ({ type: 'SEARCH_TABLES' as const });
