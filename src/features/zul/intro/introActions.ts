/** Shows the intro pages, once per phone. */
export const zulShowIntroScenes = () => ({ type: 'ZUL_SHOW_INTRO_SCENES' as const });

/** Opens the next intro page, or returns to the tabs after the last one. */
export const zulNextIntroScene = () => ({ type: 'ZUL_NEXT_INTRO_SCENE' as const });
