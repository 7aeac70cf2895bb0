import type { RoutedSceneKey } from '@/navigation/scenes/sceneParams';

import type { buyVeloraCardRoutes, veloraCardRoutes } from './innerStacks';
import type { mainRoutes } from './mainRoutes';
import type { homeRoutes, moreRoutes, profileRoutes, shopRoutes, zulRoutes } from './tabRoutes';

type AllRoutes = typeof mainRoutes &
  typeof zulRoutes &
  typeof profileRoutes &
  typeof homeRoutes &
  typeof shopRoutes &
  typeof moreRoutes &
  typeof buyVeloraCardRoutes &
  typeof veloraCardRoutes;

type Missing = Exclude<RoutedSceneKey, keyof AllRoutes>;

type Complete<Problem extends 'nothing is missing'> = Problem;

/** Does not compile while a scene of `RoutedSceneParams` has no route; the error names the scene. */
export type RouteCheck = Complete<
  [Missing] extends [never]
    ? 'nothing is missing'
    : `${Missing} needs a route in mainRoutes or tabRoutes`
>;
