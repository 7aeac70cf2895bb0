import { ridePhotoScenes } from './ridePhotoScenes';
import { appScene, byVisualId, scene, standIn, withId } from './sceneFactory';

/**
 * Screens of the previous app. Some links and flows still ask for them; then the visitor stays on
 * the current screen. The names are still used as keys.
 */
export const oldScenes = {
  getEventListScene: appScene('EVENT_LIST_SCENE', null, { titleId: 'HeaderTitleEvents' }),
  getAlarmTimeListScene: withId(
    appScene('ALARM_TIME_LIST_SCENE', null, { titleId: 'HeaderTitleSetAlarm', isModal: true }),
  ),
  getBuySeasonPassScene: appScene('BUY_SEASON_PASS_SCENE', null, {
    titleId: 'HeaderTitleSeasonPass',
  }),
  getMySeasonPassScene: appScene('MY_SEASON_PASS_SCENE', null, {
    titleId: 'HeaderTitleMySeasonPass',
  }),
  getOldScanSeasonPassScene: appScene('OLD_SCAN_SEASON_PASS_SCENE', null, {
    titleId: 'VIEW_HEADER_SCAN_SEASON_PASS',
  }),
  getRegisterSeasonPassScene: appScene('REGISTER_SEASON_PASS_SCENE', byVisualId, {
    titleId: 'VIEW_HEADER_SCAN_REGISTER_PASS',
  }),
  getAddedSeasonPassScene: appScene(
    'ADDED_SEASON_PASS_SCENE',
    (visualId?: string) => ({ visualId }),
    { titleId: 'CARD_ADDED_VIEW_HEADER' },
  ),
  getPracticalListScene: appScene('PRACTICAL_LIST_SCENE', null, { titleId: 'HeaderTitleInfo' }),
  getStyleGuideScene: appScene('STYLEGUIDE_SCENE', null, { titleId: 'Styleguide' }),
  getFontSetupScene: appScene('FONT_SETUP_SCENE', null, { titleId: 'Font setup' }),
  getFormElementScene: appScene('FORM_ELEMENT_SCENE'),
  getAskForAutoEvents: scene('ASK_FOR_AUTO_EVENTS'),
  getEditLanguageScene: appScene('EDIT_LANGUAGE_SCENE', null, { titleId: 'HeaderTitleLanguage' }),
  getAddPassSetEmailScene: standIn('ADD_PASS_SET_EMAIL_SCENE'),
  getAppOnlyPassListScene: withId(
    appScene('APP_ONLY_PASS_LIST_SCENE', null, { titleId: 'AppOnlyPassListHeaderTitle' }),
  ),
  getPassSettingsScene: withId(
    appScene('PASS_SETTINGS_SCENE', null, { titleId: 'PassSettingsHeaderTitle' }),
  ),
  getRidePhotoSlideUpScene: withId(appScene('SLIDE_UP_RIDE_PHOTO_SCENE', null, { isModal: true })),
  ...ridePhotoScenes,
};
