/** The background of the loading animation, the splash picture and the empty page. */
export const splashBackground = '#1b2b27';
