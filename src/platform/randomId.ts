/** 32 random hexadecimal digits; to tell things apart, not to keep them secret. */
export const randomId = () =>
  Array.from({ length: 32 }, () => Math.floor(Math.random() * 16).toString(16)).join('');
