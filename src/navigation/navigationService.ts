import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  type NavigationState,
  type ParamListBase,
  type Route,
} from '@react-navigation/native';

import { closeScreens, removeNestedScenes, removeScenes } from './removeScenes';
import type { SceneKey, SceneParams } from './scenes/sceneParams';
import { addWritten, writeState, type FirstScenes, type State } from './writtenState';

export const navigationRef = createNavigationContainerRef<ParamListBase>();
/** The map's bottom sheet has a container of its own; the map attaches it. */
export const mapSheetNavigationRef = createNavigationContainerRef<ParamListBase>();

export type TabKey =
  | 'ZUL_HOME_TAB'
  | 'MIT_VELORA_TAB'
  | 'HOME_TAB'
  | 'SHOP_PRODUCTS_TAB'
  | 'MORE_TAB';

type ScreenRoute = Pick<Route<string>, 'key' | 'name' | 'params'>;

const noRoute: ScreenRoute = { key: '', name: '' };

/** The first screen of each tab, and the tab of each screen. */
const firstScenes: FirstScenes = { Main: 'Home' };
const tabOfScene: Partial<Record<string, TabKey>> = {};

/** The tabs say which screens they hold, so that a link reaches one in a tab never shown. */
export function connectTabs(tabs: Record<TabKey, object>) {
  for (const tab of Object.keys(tabs) as TabKey[]) {
    const scenes = Object.keys(tabs[tab]);
    firstScenes[tab] = scenes[0];
    for (const scene of scenes) tabOfScene[scene] = tab;
  }
}

const memberScreens = new Set<string>();

/** The navigators name their screens with a member's data. */
export function connectMemberScreens(routes: Record<string, object>) {
  for (const [name, route] of Object.entries(routes)) {
    if ('forMembers' in route) memberScreens.add(name);
  }
}

const rootState = (): State | undefined =>
  navigationRef.isReady()
    ? addWritten(navigationRef.getRootState(), navigationRef.getState())
    : undefined;
const mainStackState = (): State | undefined => rootState()?.routes[0]?.state;

const focusedRoute = (state: State | undefined) => state?.routes[state.index ?? 0];

/** Whether the focused navigator, or one around it, holds the screen. */
function isWithinReach(key: string) {
  let state = rootState();
  while (state) {
    if (state.routeNames?.includes(key)) return true;
    state = focusedRoute(state)?.state;
  }
  return false;
}

/** Back to the screen when it is open below, as a link expects. */
const pop = { pop: true };

/** Opens a screen of a tab; a tab that was never shown gets its first screen below it. */
function navigateInTab<Key extends SceneKey>(tab: TabKey, key: Key, params?: SceneParams[Key]) {
  const main = mainStackState();
  const tabs = main?.routes[0]?.state;
  const stack = tabs?.routes.find(({ name }) => name === tab)?.state;
  const dispatchTo = (target: string | undefined, action: CommonActions.Action) =>
    navigationRef.dispatch({ ...action, target });

  if (stack?.key) {
    dispatchTo(stack.key, CommonActions.navigate(key, params, pop));
  } else if (tabs?.key) {
    dispatchTo(tabs.key, CommonActions.navigate(tab));
    const state = mainStackState()?.routes[0]?.state as NavigationState;
    const inTab = writeState(firstScenes, tab, stack, [key], params);
    const routes = state.routes.map((route) =>
      route.name === tab ? { ...route, state: inTab } : route,
    );
    dispatchTo(tabs.key, CommonActions.reset({ ...state, routes }));
  } else {
    const state = writeState(firstScenes, 'Main', main, ['Home', tab, key], params);
    dispatchTo(main?.key, CommonActions.reset(state));
  }
}

function navigate<Key extends SceneKey>(key: Key, params?: SceneParams[Key]) {
  const tab = tabOfScene[key];
  if (tab && !isWithinReach(key)) navigateInTab(tab, key, params);
  else navigationRef.dispatch(CommonActions.navigate(key, params, pop));
}

function navigateMapBottomSheet<Key extends SceneKey>(key: Key, params?: SceneParams[Key]) {
  if (!mapSheetNavigationRef.isReady()) return;
  mapSheetNavigationRef.dispatch(CommonActions.navigate(key, params, pop));
}

/** The innermost focused screen; an empty key and name before there is one. */
function getCurrentRoute(): ScreenRoute {
  let route = focusedRoute(mainStackState());
  while (route?.state) route = focusedRoute(route.state);
  return route ? { key: route.key ?? '', name: route.name, params: route.params } : noRoute;
}

function isMemberScreenInFront() {
  let route = focusedRoute(rootState());
  while (route && !memberScreens.has(route.name)) route = focusedRoute(route.state);
  return Boolean(route);
}

/** Changes the navigator that holds the focused screen. */
function changeFocused(change: (state: NavigationState) => NavigationState) {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch((state: NavigationState) => CommonActions.reset(change(state)));
}

/** Takes the screens of a finished flow off the stack on screen and those one level below it. */
const removeFromFlow = (keys: readonly SceneKey[]) =>
  changeFocused((state) => removeScenes(state, keys));

/** The one place from which code outside the screens moves the navigators. */
export const navigationService = {
  navigate,
  navigateMapBottomSheet,
  getCurrentRoute,

  goBack: () => navigationRef.dispatch(CommonActions.goBack()),
  /** Takes screens off the stack that holds the focused one. */
  popMany: (count: number) => navigationRef.dispatch(StackActions.pop(count)),
  /** Closes everything above the tabs; each tab stays as it is. */
  popToTab: () => {
    const { key, routes = [] } = mainStackState() ?? {};
    // A stack reports the wish as unhandled when nothing lies above its first screen.
    if (routes.length > 1) navigationRef.dispatch({ ...StackActions.popToTop(), target: key });
  },
  /** Brings a tab back to its first screen; the one on screen stays in front. */
  resetTab: (tab: TabKey) => {
    const tabs = mainStackState()?.routes[0]?.state;
    const stack = tabs?.routes.find(({ name }) => name === tab)?.state;
    if (!stack?.key || stack.routes.length < 2) return;
    navigationRef.dispatch({ ...StackActions.popToTop(), target: stack.key });
  },
  /** Starts the tabs afresh, each with its first screen, and closes everything above them. */
  popToTop: () => {
    const target = mainStackState()?.key;
    if (!target) return;
    navigationRef.dispatch({ ...CommonActions.reset({ routes: [{ name: 'Home' }] }), target });
  },

  /** Whether the visitor sees a member's data. */
  isMemberScreenInFront,
  /** Closes all screens with a member's data, in every tab. A tab's first screen stays. */
  closeMemberScreens: () => {
    const state = rootState();
    if (state) navigationRef.resetRoot(closeScreens(state as NavigationState, memberScreens));
  },
  /** Whether one of these screens is open above the tabs. */
  isOpenAboveTabs: (keys: readonly SceneKey[]) =>
    Boolean(mainStackState()?.routes.some(({ name }) => keys.some((key) => key === name))),

  removeFromFlow,
  /** The same, but only one level below; a tab among the keys goes back to its first screen. */
  removeFromFlowNew: (keys: readonly (SceneKey | TabKey)[]) =>
    changeFocused((state) => removeNestedScenes(state, keys)),
  removeLoginFlow: () =>
    removeFromFlow([
      'INTRO_ASK_MIT_VELORA_SCENE',
      'LOGIN_METHOD_SCENE',
      'LOGIN_SCENE',
      'CREATE_ACCOUNT_METHOD_SCENE',
      'TERMS_SCENE',
      'PURCHASE_FIRST_NAME_SCENE',
      'PURCHASE_LAST_NAME_SCENE',
    ]),
};
