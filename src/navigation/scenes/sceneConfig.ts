import type { SceneKey, SceneParams } from './sceneParams';

/** A request for a screen: scene factories return it, and `appLinkRequest` opens the screen. */
export type SceneConfig<Key extends SceneKey = SceneKey> = {
  key: Key;
  /** The parameters of the screen; may contain functions. */
  data?: SceneParams[Key];
  /** Opens the screen in the map's sheet. */
  isMapBottomSheet?: boolean;
  /** The title for tracking: a text id, or the key of a lookup in the store. */
  titleId?: string;
  titleLookupType?: 'location';
  id?: string;
};

/** The props of a screen: `function EventScene({ route }: SceneProps<'EVENT_SCENE_NEW'>)`. */
export type SceneProps<Key extends SceneKey> = {
  route: { key: string; name: Key; params: SceneParams[Key] };
};
