/** Screen readers choose their voice by the language of the page. */
export const setPageLanguage = (language: string) => {
  document.documentElement.lang = language;
};
