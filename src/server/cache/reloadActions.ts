/** Fetches new data of one area at once. */
export const ReloadActionTypes = {
  RELOAD_DATA: 'RELOAD_DATA',
  RELOAD_FOOD_DATA: 'RELOAD_FOOD_DATA',
  RELOAD_ZUL_GENERAL_DATA: 'RELOAD_ZUL_GENERAL_DATA',
  RELOAD_PROFILE_DATA: 'RELOAD_PROFILE_DATA',
  RELOAD_RIDE_DATA: 'RELOAD_RIDE_DATA',
  RELOAD_SHOP_DATA: 'RELOAD_SHOP_DATA',
  RELOAD_EVENTS_DATA: 'RELOAD_EVENTS_DATA',
  RELOAD_FORM_DATA: 'RELOAD_FORM_DATA',
  RELOAD_SETTINGS: 'RELOAD_SETTINGS',
} as const;

const reload =
  <Type extends keyof typeof ReloadActionTypes>(type: Type) =>
  /** `withSpinner`: shows the busy overlay until the data has arrived. */
  (withSpinner = true) => ({ type, withSpinner });

export const reloadActions = {
  reloadData: reload('RELOAD_DATA'),
  reloadFood: reload('RELOAD_FOOD_DATA'),
  reloadZulGeneral: reload('RELOAD_ZUL_GENERAL_DATA'),
  reloadRides: reload('RELOAD_RIDE_DATA'),
  reloadShop: reload('RELOAD_SHOP_DATA'),
  reloadEvents: reload('RELOAD_EVENTS_DATA'),
  reloadForms: reload('RELOAD_FORM_DATA'),
  reloadSettings: reload('RELOAD_SETTINGS'),
  /** Shows the busy overlay. */
  reloadProfile: { type: ReloadActionTypes.RELOAD_PROFILE_DATA },
  reloadProfileQuietly: { type: ReloadActionTypes.RELOAD_PROFILE_DATA, withSpinner: false },
};

/** The lists of the park that have a page for each record. */
export type PageList = 'events' | 'food' | 'frontpageCampaign' | 'locations' | 'rides';

/** `places`: all places on the map, for a link that does not say what kind of place it is. */
export type MissingList = PageList | 'places';

/** Loads the list. `onEnd` gets false if the server has not answered. */
export const loadListRequest = (list: MissingList, onEnd: (isAnswered: boolean) => void) => ({
  type: 'LOAD_LIST_REQUEST' as const,
  list,
  onEnd,
});

export type ReloadAction = { type: keyof typeof ReloadActionTypes; withSpinner?: boolean };
