import type { ParamListBase } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { memo, type ComponentType, type ReactElement } from 'react';

import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import type { SceneKey, SceneParams } from '@/navigation/scenes/sceneParams';

import { lazyScreen, type Screen, type ScreenModule } from './lazyScreen';
import { screenLayout } from './screenLayout';

type SceneRoute<Props> = {
  screen: Screen<Props>;
  options: NativeStackNavigationOptions;
  /** The screen shows a member's data, so it closes when the login ends. */
  forMembers?: true;
};

/** The routes of a stack. The stack starts with the first one. */
export type SceneRoutes = {
  [Key in SceneKey]?: SceneRoute<SceneProps<Key>> & {
    /** If a request has another id than the open screen, a second screen opens above it. */
    getId?: (about: { params: SceneParams[Key] }) => string;
  };
};

/**
 * Creates a route from the function that loads the screen's code and from its options; later
 * options override earlier ones.
 */
export const route = <Props extends object>(
  load: () => Promise<ScreenModule<Props>>,
  ...options: NativeStackNavigationOptions[]
): SceneRoute<Props> => ({ screen: lazyScreen(load), options: Object.assign({}, ...options) });

/**
 * A screen with a member's data. When the login has expired, members can log in again and continue
 * here.
 */
export const memberRoute = <Props extends object>(...row: Parameters<typeof route<Props>>) => ({
  ...route(...row),
  forMembers: true as const,
});

export const Stack = createNativeStackNavigator<ParamListBase>();

type Props = {
  routes: SceneRoutes;
  /** A first screen that has no scene key. */
  children?: ReactElement;
  /** The parameters of the first screen when the stack opens without a request for it. */
  firstParams?: object;
};

type Shown = { route: { key: string }; navigation: NativeStackNavigationProp<ParamListBase> };

/**
 * On an iPhone, a screen above a modal screen is modal too. By default it would be a sheet with a
 * gap at the top, which closes when the user swipes down.
 */
const fullScreenAboveModals =
  (routes: SceneRoutes) =>
  ({ route: { key }, navigation }: Shown): NativeStackNavigationOptions => {
    const open = navigation.getState().routes;
    const below = open.slice(
      0,
      open.findIndex((each) => each.key === key),
    );
    const isAboveModal = below.some(
      ({ name }) => routes[name as SceneKey]?.options.presentation !== undefined,
    );
    return isAboveModal ? { presentation: 'fullScreenModal' } : {};
  };

/** Renders a stack from its routes. */
export const SceneStack = memo(function SceneStack({ routes, firstParams, children }: Props) {
  const rows = Object.entries(routes) as [SceneKey, Required<SceneRoutes>[SceneKey]][];
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={fullScreenAboveModals(routes)}>
      {children}
      {rows.map(([key, { screen, options, getId }], index) => (
        <Stack.Screen
          key={key}
          name={key}
          component={screen as ComponentType}
          options={options}
          initialParams={index ? undefined : firstParams}
          getId={getId as undefined}
        />
      ))}
    </Stack.Navigator>
  );
});
