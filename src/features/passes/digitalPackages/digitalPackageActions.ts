/** Refreshes the parts of a package, unless that was done in the last 15 s. */
export const getDigitalPackageDetails = (visualId: string) => ({
  type: 'GET_DIGITAL_PACKAGE_DETAILS' as const,
  visualId,
});

/** Deletes all saved packages from the phone except these. */
export const filterDigitalPackages = (visualIds: string[]) => ({
  type: 'FILTER_DIGITAL_PACKAGE_PERSISTENT' as const,
  visualIds,
});
