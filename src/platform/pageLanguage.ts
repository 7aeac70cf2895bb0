/** A phone's texts have no language of their own to tell. */
export const setPageLanguage = (_language: string) => {};
