import type { SceneConfig } from './sceneConfig';
import type { SceneKey, SceneParams } from './sceneParams';

type PlainKey = {
  [Key in SceneKey]: undefined extends SceneParams[Key] ? Key : never;
}[SceneKey];

type Fixed = Pick<SceneConfig, 'titleId' | 'isMapBottomSheet'>;

type CreateFactory = {
  <Key extends PlainKey>(key: Key, toParams?: null, fixed?: Fixed): () => SceneConfig<Key>;
  <Key extends SceneKey, Args extends unknown[]>(
    key: Key,
    toParams: (...args: Args) => SceneParams[Key],
    fixed?: Fixed,
  ): (...args: Args) => SceneConfig<Key>;
};

/**
 * Creates the scene factory of a screen from its key, a function that turns arguments into
 * parameters, and fixed values. How the screen looks and moves is set in its route.
 */
export const scene = ((
    key: SceneKey,
    toParams?: ((...args: unknown[]) => SceneConfig['data']) | null,
    fixed?: Fixed,
  ) =>
  (...args: unknown[]): SceneConfig => ({
    key,
    ...(toParams && { data: toParams(...args) }),
    ...fixed,
  })) as CreateFactory;

/** Adds an id that only titles and tracking read, not the screen. */
export const withId =
  <Key extends SceneKey>(factory: () => SceneConfig<Key>) =>
  (id: string): SceneConfig<Key> => ({ ...factory(), id });

/** For screens whose only parameter is an id. */
export const byId = (id: string) => ({ id });
export const byVisualId = (visualId: string) => ({ visualId });
