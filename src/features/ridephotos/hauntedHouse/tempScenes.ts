import { appScene, withId } from '@/navigation/scenes/sceneFactory';

/** Screens of the haunted house. They are not in any navigator yet. */
export const tempScenes = {
  getHauntedHouseIntroScene: appScene('HAUNTED_HOUSE_INTRO_SCENE', null, {
    titleId: 'HauntedHouseIntroNavTitle',
  }),
  getHauntedHouseScanScene: appScene('HAUNTED_HOUSE_SCAN_SCENE', null, {
    titleId: 'HauntedHouseScanNavTitle',
  }),
  getHauntedHouseMediaScene: withId(
    appScene('HAUNTED_HOUSE_MEDIA_SCENE', null, { titleId: 'HauntedHouseMediaNavTitle' }),
  ),
};
