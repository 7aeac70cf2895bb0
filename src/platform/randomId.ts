/** 32 random hexadecimal digits. Not safe as a secret. */
export const randomId = () =>
  Array.from({ length: 32 }, () => Math.floor(Math.random() * 16).toString(16)).join('');
