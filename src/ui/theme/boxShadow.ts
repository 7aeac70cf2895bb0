/** The soft shadow of cards. On Android each card sets its own elevation instead. */
export const boxShadow = {
  shadowOffset: { width: 0, height: 1 },
  shadowColor: 'black',
  shadowOpacity: 0.12,
  shadowRadius: 20,
};

/** The smaller shadow of tiles and buttons. */
export const boxShadowSmall = {
  shadowOffset: { width: 0, height: 1 },
  shadowColor: 'black',
  shadowOpacity: 0.2,
  shadowRadius: 4,
};
