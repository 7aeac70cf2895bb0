/**
 * Whether a style holds values of React Native's `Animated`. Only then is a component of `Animated`
 * needed, which takes longer to render.
 */
export const isMoving = (style: unknown): boolean =>
  style instanceof Object && ('interpolate' in style || Object.values(style).some(isMoving));
