/** A browser's stack shows and hides its screens at once. */
export const stackMoves: boolean = false;
