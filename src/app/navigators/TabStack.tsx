import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { enableScreens } from 'react-native-screens';

import { ZBNOffer } from '@/features/seasonCards/upgrade/ZBNOffer';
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
// Without this, the keyboard focus in a browser reaches tabs that are not visible.
enableScreens();

const Tab = createBottomTabNavigator<ParamListBase>();

const options = { headerShown: false };
const renderTabBar = (props: BottomTabBarProps) => <TabBar {...props} />;

/** The five tabs. Each keeps its open screens while another tab is shown. */
export const TabStack = () => (
  <>
    {/* The back button leads to the home tab instead of the first one. */}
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
    <ZBNOffer />
  </>
);
