import type { NavigationType, SceneConfig } from './sceneConfig';
import type { SceneKey, SceneParams } from './sceneParams';

type PlainKey = {
  [Key in SceneKey]: undefined extends SceneParams[Key] ? Key : never;
}[SceneKey];

type Fixed = Pick<SceneConfig, 'titleId' | 'isMapBottomSheet' | 'isModal'>;

/**
 * Creates a scene factory from its key, a function that turns arguments into parameters, and fixed
 * values.
 */
type Row = {
  <Key extends PlainKey>(key: Key, toParams?: null, fixed?: Fixed): () => SceneConfig<Key>;
  <Key extends SceneKey, Args extends unknown[]>(
    key: Key,
    toParams: (...args: Args) => SceneParams[Key],
    fixed?: Fixed,
  ): (...args: Args) => SceneConfig<Key>;
};

const rowsOfType = (navigationType?: NavigationType) =>
  ((
      key: SceneKey,
      toParams?: ((...args: unknown[]) => SceneConfig['data']) | null,
      fixed?: Fixed,
    ) =>
    (...args: unknown[]): SceneConfig => ({
      key,
      ...(toParams && { data: toParams(...args) }),
      ...fixed,
      ...(navigationType && { navigationType }),
    })) as Row;

/** Use this one for new screens. */
export const scene = rowsOfType();

/*
 * Do not use these for new screens. They only set `navigationType`, which the slice `navigation`
 * reads, and no screen reads that slice. How a screen looks and moves is set in its route.
 */
export const appScene = rowsOfType('NAVIGATION_APP');
export const overlay = rowsOfType('NEW_NAVIGATION_OVERLAY');
export const holdUp = rowsOfType('NEW_NAVIGATION_HOLDUP');
export const alertScene = rowsOfType('NAVIGATION_ALERT');
export const standIn = rowsOfType('NAVIGATION_STAND_IN');

/** Adds an id that only titles and tracking read, not the screen. */
export const withId =
  <Key extends SceneKey>(factory: () => SceneConfig<Key>) =>
  (id: string): SceneConfig<Key> => ({ ...factory(), id });

/** For screens whose only parameter is an id. */
export const byId = (id: string) => ({ id });
export const byVisualId = (visualId: string) => ({ visualId });
