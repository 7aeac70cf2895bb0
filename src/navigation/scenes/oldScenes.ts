import { ridePhotoScenes } from './ridePhotoScenes';
import { appScene, withId } from './sceneFactory';

/** Links and flows ask for these, but there is no such screen: the visitor stays where they are. */
export const oldScenes = {
  getEventListScene: appScene('EVENT_LIST_SCENE', null, { titleId: 'HeaderTitleEvents' }),
  getAlarmTimeListScene: withId(
    appScene('ALARM_TIME_LIST_SCENE', null, { titleId: 'HeaderTitleSetAlarm', isModal: true }),
  ),
  getMySeasonPassScene: appScene('MY_SEASON_PASS_SCENE', null, {
    titleId: 'HeaderTitleMySeasonPass',
  }),
  getOldScanSeasonPassScene: appScene('OLD_SCAN_SEASON_PASS_SCENE', null, {
    titleId: 'VIEW_HEADER_SCAN_SEASON_PASS',
  }),
  getAddedSeasonPassScene: appScene(
    'ADDED_SEASON_PASS_SCENE',
    (visualId?: string) => ({ visualId }),
    { titleId: 'CARD_ADDED_VIEW_HEADER' },
  ),
  getPracticalListScene: appScene('PRACTICAL_LIST_SCENE', null, { titleId: 'HeaderTitleInfo' }),
  ...ridePhotoScenes,
};
