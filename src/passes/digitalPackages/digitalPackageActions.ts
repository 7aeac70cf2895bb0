/** The tickets that the member still holds; packages of any other leave the phone. */
export const filterDigitalPackages = (visualIds: string[]) => ({
  type: 'FILTER_DIGITAL_PACKAGE_PERSISTENT' as const,
  visualIds,
});
