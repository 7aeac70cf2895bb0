import type { ParamListBase } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { memo, type ComponentType, type ReactElement } from 'react';

import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import type { SceneKey, SceneParams } from '@/navigation/scenes/sceneParams';
import { screenOpenings } from '@/platform/screenOpenings';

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

/** Whether the phone has a modal screen up to this place of the stack. */
const hasModal = (routes: SceneRoutes, { navigation }: Shown, end: number) =>
  navigation
    .getState()
    .routes.slice(0, end)
    .some(({ name }) => routes[name as SceneKey]?.options.presentation !== undefined);

const placeOf = ({ route: { key }, navigation }: Shown) =>
  navigation.getState().routes.findIndex((each) => each.key === key);

/**
 * On an iPhone, a screen above a modal screen is modal too. By default it would be a sheet with a
 * gap at the top, which closes when the user swipes down.
 */
const fullScreenAboveModals =
  (routes: SceneRoutes) =>
  (shown: Shown): NativeStackNavigationOptions =>
    hasModal(routes, shown, placeOf(shown)) ? { presentation: 'fullScreenModal' } : {};

/** Only modal screens can cover an alert. */
const reportModals = (routes: SceneRoutes) => (shown: Shown) => ({
  transitionStart: ({ data }: { data: { closing: boolean } }) => {
    if (!data.closing && hasModal(routes, shown, placeOf(shown) + 1)) screenOpenings.report();
  },
});

/** Renders a stack from its routes. */
export const SceneStack = memo(function SceneStack({ routes, firstParams, children }: Props) {
  const rows = Object.entries(routes) as [SceneKey, Required<SceneRoutes>[SceneKey]][];
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      screenOptions={fullScreenAboveModals(routes)}
      screenListeners={reportModals(routes)}
    >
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
