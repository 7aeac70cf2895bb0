/**
 * The area covered by the drawing of the park and its surroundings, in metres right and up from the
 * middle of the park. The top of the drawing points in the direction of `MAP_HEADING`.
 */
export const parkGround = {
  left: -420,
  top: 640,
  width: 840,
  height: 1200,
  /** Background colour around the drawing, and while it loads. */
  meadow: '#afc093',
};
