/** Asks which parts of a package are left, unless that was answered a moment ago. */
export const getDigitalPackageDetails = (visualId: string) => ({
  type: 'GET_DIGITAL_PACKAGE_DETAILS' as const,
  visualId,
});

/** The tickets that the member still holds; packages of any other leave the phone. */
export const filterDigitalPackages = (visualIds: string[]) => ({
  type: 'FILTER_DIGITAL_PACKAGE_PERSISTENT' as const,
  visualIds,
});
