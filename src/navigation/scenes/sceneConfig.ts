import type { SceneKey, SceneParams } from './sceneParams';

/** How the older app layered its screens; only the list of the slice `navigation` still tells them apart. */
export type NavigationType =
  | 'NAVIGATION_APP'
  | 'NEW_NAVIGATION_OVERLAY'
  | 'NEW_NAVIGATION_HOLDUP'
  | 'NAVIGATION_ALERT'
  | 'NAVIGATION_STAND_IN';

/** A request for a screen: what every scene factory returns and `appLinkRequest` carries out. */
export type SceneConfig<Key extends SceneKey = SceneKey> = {
  key: Key;
  /** What the screen is handed; may hold functions. */
  data?: SceneParams[Key];
  /** The screen belongs to the map's sheet. */
  isMapBottomSheet?: boolean;
  /** The title that tracking reports: a text id, or a look into the store. */
  titleId?: string;
  titleLookupType?: 'location';
  id?: string;
  navigationType?: NavigationType;
  isModal?: boolean;
  isOuterModal?: boolean;
};

/** What a screen is handed: `function EventScene({ route }: SceneProps<'EVENT_SCENE_NEW'>)`. */
export type SceneProps<Key extends SceneKey> = {
  route: { key: string; name: Key; params: SceneParams[Key] };
};
