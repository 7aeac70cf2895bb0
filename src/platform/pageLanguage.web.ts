/** Screen readers choose their voice by it. */
export const setPageLanguage = (language: string) => {
  document.documentElement.lang = language;
};
