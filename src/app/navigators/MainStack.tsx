import { connectMemberScreens } from '@/navigation/navigationService';

import { mainRoutes } from './mainRoutes';
import { headerHidden } from './presentations';
import { SceneStack, Stack } from './sceneStack';
import { TabStack } from './TabStack';

connectMemberScreens(mainRoutes);

/** The tabs, and all screens that open above them. */
export const MainStack = () => (
  <SceneStack routes={mainRoutes}>
    <Stack.Screen name="Home" component={TabStack} options={headerHidden} />
  </SceneStack>
);
