import type { RoutedSceneKey } from '../scenes/sceneParams';

import { buyVeloraCardRoutes, veloraCardRoutes } from './innerStacks';
import { mainRoutes } from './mainRoutes';
import { homeRoutes, moreRoutes, profileRoutes, shopRoutes, zulRoutes } from './tabRoutes';

// Does not compile while a scene that should have a route stands in no navigator.
const routes: Record<RoutedSceneKey, object> = {
  ...mainRoutes,
  ...homeRoutes,
  ...shopRoutes,
  ...buyVeloraCardRoutes,
  ...zulRoutes,
  ...profileRoutes,
  ...moreRoutes,
  ...veloraCardRoutes,
};
