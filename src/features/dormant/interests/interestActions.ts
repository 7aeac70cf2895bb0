/** Adds or removes an interest; `id` is an `InterestType`. */
export const updateInterestRequest = (id: number, selected: boolean) => ({
  type: 'UPDATE_INTEREST_REQUEST' as const,
  id,
  selected,
});
