/** The soft shadow of cards. Android's raised look is an elevation that each card adds itself. */
export const boxShadow = {
  shadowOffset: { width: 0, height: 1 },
  shadowColor: 'black',
  shadowOpacity: 0.12,
  shadowRadius: 20,
};

/** The tighter shadow of tiles and buttons. */
export const boxShadowSmall = {
  shadowOffset: { width: 0, height: 1 },
  shadowColor: 'black',
  shadowOpacity: 0.2,
  shadowRadius: 4,
};
