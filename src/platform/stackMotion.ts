/** Whether the navigation stack animates its screens. It does so on phones. */
export const stackMoves: boolean = true;
