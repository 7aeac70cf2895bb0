/** Evening in the garden: the loading animation, the splash picture and the empty page share it. */
export const splashBackground = '#1b2b27';
