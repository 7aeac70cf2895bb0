import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { enableScreens } from 'react-native-screens';

import { FloatingBasketPlace } from '@/features/shop/basket/FloatingBasketPlace';
import { connectMemberScreens, connectTabs } from '@/navigation/navigationService';

import { SceneStack } from './sceneStack';
import { TabBar } from './TabBar';
import { homeRoutes, moreRoutes, profileRoutes, shopRoutes, zulRoutes } from './tabRoutes';

/** From left to right. */
const tabs = {
  ZUL_HOME_TAB: zulRoutes,
  MIT_VELORA_TAB: profileRoutes,
  HOME_TAB: homeRoutes,
  SHOP_PRODUCTS_TAB: shopRoutes,
  MORE_TAB: moreRoutes,
};

connectTabs(tabs);
for (const routes of Object.values(tabs)) connectMemberScreens(routes);
// Else a browser leaves the tabs that are not shown within reach of its keyboard.
enableScreens();

const Tab = createBottomTabNavigator<ParamListBase>();

const options = { headerShown: false };
const renderTabBar = (props: BottomTabBarProps) => <TabBar {...props} />;

/** The five tabs; each keeps its own stack while another one is shown. */
export const TabStack = () => (
  // Back leads to the home tab, not to the first of the bar.
  <Tab.Navigator
    initialRouteName="HOME_TAB"
    backBehavior="initialRoute"
    screenOptions={options}
    tabBar={renderTabBar}
  >
    {Object.entries(tabs).map(([name, routes]) => (
      <Tab.Screen key={name} name={name}>
        {() => (
          <>
            <SceneStack routes={routes} />
            {name === 'SHOP_PRODUCTS_TAB' && <FloatingBasketPlace />}
          </>
        )}
      </Tab.Screen>
    ))}
  </Tab.Navigator>
);
