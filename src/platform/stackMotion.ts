/** A phone's stack slides and fades its screens in and out by itself. */
export const stackMoves: boolean = true;
