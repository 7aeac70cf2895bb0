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

type Nothing<Left extends never> = Left;

/** Fails to compile if a scene that needs a route is missing in all navigators. */
export type SceneWithoutRoute = Nothing<Exclude<RoutedSceneKey, keyof AllRoutes>>;
