/**
 * What the drawing of the park and its surroundings covers, in metres right and up of the park's
 * middle on a map that looks the way of `MAP_HEADING`.
 */
export const parkGround = {
  left: -420,
  top: 640,
  width: 840,
  height: 1200,
  /** Around the drawing, and in its place until it has arrived. */
  meadow: '#afc093',
};
