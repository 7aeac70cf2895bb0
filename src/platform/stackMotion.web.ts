/** In a browser the stack shows and hides screens without animation. */
export const stackMoves: boolean = false;
