/** `cartLocation` is "Top Menu" for the small floating basket and "Button" for the large one. */
export const trackViewCartRequest = (
  isMembership: boolean,
  cartLocation: 'Top Menu' | 'Button',
) => ({ type: 'TRACK_VIEW_CART' as const, isMembership, cartLocation });

export const trackBeginCheckoutRequest = (isMembership: boolean) => ({
  type: 'TRACK_BEGIN_CHECKOUT' as const,
  isMembership,
});
