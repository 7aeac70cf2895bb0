/** What lets a control that is swiped by finger be used without one, as a button. */
export type SwipeByKey = (complete: () => void) => object;
