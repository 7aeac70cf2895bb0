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

/** Use this for new screens. */
export const scene = rowsOfType();

/*
 * The factories below set `navigationType` as in the previous app. Only the slice `navigation` reads
 * it, and no screen reads that slice, so visitors see no difference.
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

/** The two most common ways to turn arguments into parameters. */
export const byId = (id: string) => ({ id });
export const byVisualId = (visualId: string) => ({ visualId });
