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
  /** Shows a member's data: closes when the login ends. */
  forMembers?: true;
};

/** The routes of one stack, in its order: the first one is where it starts. */
export type SceneRoutes = {
  [Key in SceneKey]?: SceneRoute<SceneProps<Key>> & {
    /** A request with another id than that of the open screen opens a second one above it. */
    getId?: (about: { params: SceneParams[Key] }) => string;
  };
};

/** One row: where the screen's code lies, and how it presents itself; later options win. */
export const route = <Props extends object>(
  load: () => Promise<ScreenModule<Props>>,
  ...options: NativeStackNavigationOptions[]
): SceneRoute<Props> => ({ screen: lazyScreen(load), options: Object.assign({}, ...options) });

/** A screen with a member's data. After an expired login the member logs in and goes on from there. */
export const memberRoute = <Props extends object>(...row: Parameters<typeof route<Props>>) => ({
  ...route(...row),
  forMembers: true as const,
});

export const Stack = createNativeStackNavigator<ParamListBase>();

type Props = {
  routes: SceneRoutes;
  /** A screen before all others that is no scene. */
  children?: ReactElement;
  /** What the first screen is handed when nobody asked for it by name. */
  firstParams?: object;
};

type Shown = { route: { key: string }; navigation: NativeStackNavigationProp<ParamListBase> };

/**
 * An iPhone shows a screen that lies above a modal one as modal too. Unless told otherwise it makes
 * a sheet of it, with a gap above, that any swipe down closes.
 */
const fullScreenAboveModals =
  (routes: SceneRoutes) =>
  ({ route: { key }, navigation }: Shown): NativeStackNavigationOptions => {
    const open = navigation.getState().routes;
    const beneath = open.slice(
      0,
      open.findIndex((each) => each.key === key),
    );
    const isAboveModal = beneath.some(
      ({ name }) => routes[name as SceneKey]?.options.presentation !== undefined,
    );
    return isAboveModal ? { presentation: 'fullScreenModal' } : {};
  };

/** Draws a stack from its table. */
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
