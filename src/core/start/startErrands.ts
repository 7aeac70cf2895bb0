/** Keeps an errand's place until its feature moves in. */
const vacant = () => {};

export const setupHauntedHouse = vacant;
