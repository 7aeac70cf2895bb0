import { scene, withId } from '@/navigation/scenes/sceneFactory';

/** Screens of the haunted house. They are not in any navigator yet. */
export const tempScenes = {
  getHauntedHouseIntroScene: scene('HAUNTED_HOUSE_INTRO_SCENE', null, {
    titleId: 'HauntedHouseIntroNavTitle',
  }),
  getHauntedHouseScanScene: scene('HAUNTED_HOUSE_SCAN_SCENE', null, {
    titleId: 'HauntedHouseScanNavTitle',
  }),
  getHauntedHouseMediaScene: withId(
    scene('HAUNTED_HOUSE_MEDIA_SCENE', null, { titleId: 'HauntedHouseMediaNavTitle' }),
  ),
};
