/**
 * The park's data may contain unencrypted addresses of pages, pictures and films. Phones refuse them,
 * except in development builds, whose stand-in server has no encryption.
 */
export const secureAddress = (address: string) =>
  __DEV__ ? address : address.replace(/^http:/i, 'https:');
