/** Shows the pages about the programme, once on every phone. */
export const zulShowIntroScenes = () => ({ type: 'ZUL_SHOW_INTRO_SCENES' as const });

/** On to the next of these pages, or back to the tabs. */
export const zulNextIntroScene = () => ({ type: 'ZUL_NEXT_INTRO_SCENE' as const });
