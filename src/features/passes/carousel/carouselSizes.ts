export const PASS_OVERLAY_PASS_HEIGHT = 167;
export const PASS_OVERLAY_PASS_WIDTH = 300;
export const PASS_OVERLAY_TICKET_HEIGHT = 150;
export const PASS_OVERLAY_TICKET_WIDTH = 280;
/** Space for the corners of the rotated items behind the front one, in points. */
export const ABOVE_CARDS = 48;
export const ABOVE_TICKETS = 38;
