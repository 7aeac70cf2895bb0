/** Only needed in a browser. */
export const setPageLanguage = (_language: string) => {};
