import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  type NavigationState,
  type ParamListBase,
  type Route,
} from '@react-navigation/native';
import { Keyboard } from 'react-native';

import { isIos } from '@/core/config/buildConfig';

import { closeScreens, removeScenes, reopenAbove } from './removeScenes';
import { buyerQuestions, paymentScenes } from './scenes/checkoutScenes';
import type { SceneKey, SceneParams } from './scenes/sceneParams';
import { addUnrenderedState, writeState, type FirstScenes, type State } from './writtenState';

export const navigationRef = createNavigationContainerRef<ParamListBase>();
/** The map's bottom sheet has a separate navigation container, which the map attaches here. */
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

/**
 * Registers the screens of each tab, so that links also reach screens in tabs that were never
 * opened.
 */
export function connectTabs(tabs: Record<TabKey, object>) {
  for (const tab of Object.keys(tabs) as TabKey[]) {
    const scenes = Object.keys(tabs[tab]);
    firstScenes[tab] = scenes[0];
    for (const scene of scenes) tabOfScene[scene] = tab;
  }
}

const memberScreens = new Set<string>();

/** Registers the screens that show a member's data. */
export function connectMemberScreens(routes: Record<string, object>) {
  for (const [name, route] of Object.entries(routes)) {
    if ('forMembers' in route) memberScreens.add(name);
  }
}

const rootState = (): State | undefined =>
  navigationRef.isReady()
    ? addUnrenderedState(navigationRef.getRootState(), navigationRef.getState())
    : undefined;
const mainStackState = (): State | undefined => rootState()?.routes[0]?.state;

const focusedRoute = (state: State | undefined) => state?.routes[state.index ?? 0];

/** Whether the focused navigator, or one around it, has the screen. */
function isWithinReach(key: string) {
  let state = rootState();
  while (state) {
    if (state.routeNames?.includes(key)) return true;
    state = focusedRoute(state)?.state;
  }
  return false;
}

/** If the screen is already open further down, go back to it. */
const pop = { pop: true };

/** Opens a screen of a tab. If the tab was never opened, its first screen is added below. */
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
  // It would stay open above a sheet, because the text field below is still there.
  Keyboard.dismiss();
  const tab = tabOfScene[key];
  if (tab && !isWithinReach(key)) navigateInTab(tab, key, params);
  else navigationRef.dispatch(CommonActions.navigate(key, params, pop));
}

function navigateMapBottomSheet<Key extends SceneKey>(key: Key, params?: SceneParams[Key]) {
  if (!mapSheetNavigationRef.isReady()) return;
  mapSheetNavigationRef.dispatch(CommonActions.navigate(key, params, pop));
}

/** The innermost focused screen, with an empty key and name if there is none yet. */
function getCurrentRoute(): ScreenRoute {
  let route = focusedRoute(mainStackState());
  while (route?.state) route = focusedRoute(route.state);
  return route ? { key: route.key ?? '', name: route.name, params: route.params } : noRoute;
}

/** Guests use the payment sheet, too, but not to change how a season card is paid. */
function getMemberScreens() {
  const sheet = mainStackState()?.routes.find(({ name }) => name === 'APP_SHOP_PAYING_SCENE');
  const params = sheet?.params as SceneParams['APP_SHOP_PAYING_SCENE'];
  if (!params?.isMembershipSubscriptionPaymentChange) return memberScreens;
  return new Set([...memberScreens, 'APP_SHOP_PAYING_SCENE']);
}

function isMemberScreenOpen() {
  const screens = getMemberScreens();
  const main = mainStackState();
  const tab = focusedRoute(main?.routes[0]?.state);
  const open = [...(main?.routes ?? []), ...(tab?.state?.routes ?? [])];
  return open.some(({ name }) => screens.has(name));
}

/** Changes the state of the navigator that holds the focused screen. */
function changeFocused(change: (state: NavigationState) => NavigationState) {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch((state: NavigationState) => CommonActions.reset(change(state)));
}

/**
 * Removes the screens of a finished flow from the current stack and from the stacks one level
 * below.
 */
const removeFromFlow = (keys: readonly SceneKey[]) =>
  changeFocused((state) => removeScenes(state, keys));

/** Whether one of these screens is open above the tabs. */
const isOpenAboveTabs = (keys: readonly SceneKey[]) =>
  Boolean(mainStackState()?.routes.some(({ name }) => keys.some((key) => key === name)));

const loginModals: readonly SceneKey[] = [
  'LOGIN_METHOD_SCENE',
  'LOGIN_SCENE',
  'CREATE_ACCOUNT_METHOD_SCENE',
  'TERMS_SCENE',
  'RESET_PASSWORD_SCENE',
  'EMAIL_SENT_SCENE',
];

const closeLogin = (others: readonly SceneKey[] = []) =>
  changeFocused((state) =>
    removeScenes(isIos() ? reopenAbove(state, loginModals) : state, [...loginModals, ...others]),
  );

/** Moves between screens. Code outside the screens uses only this to navigate. */
export const navigationService = {
  navigate,
  navigateMapBottomSheet,
  getCurrentRoute,

  goBack: () => navigationRef.dispatch(CommonActions.goBack()),
  /** Closes the top screens of the current stack. */
  popMany: (count: number) => navigationRef.dispatch(StackActions.pop(count)),
  /** Closes everything above the tabs; the tabs do not change. */
  popToTab: () => {
    const { key, routes = [] } = mainStackState() ?? {};
    // On its first screen a stack would report the action as unhandled.
    if (routes.length > 1) navigationRef.dispatch({ ...StackActions.popToTop(), target: key });
  },
  /** Resets a tab to its first screen, without switching to that tab. */
  resetTab: (tab: TabKey) => {
    const tabs = mainStackState()?.routes[0]?.state;
    const stack = tabs?.routes.find(({ name }) => name === tab)?.state;
    if (!stack?.key || stack.routes.length < 2) return;
    navigationRef.dispatch({ ...StackActions.popToTop(), target: stack.key });
  },
  /** Resets all tabs to their first screens and closes everything above them. */
  popToTop: () => {
    const target = mainStackState()?.key;
    if (!target) return;
    navigationRef.dispatch({ ...CommonActions.reset({ routes: [{ name: 'Home' }] }), target });
  },

  /** Whether a member's data is open, also below other screens, but not in a tab behind. */
  isMemberScreenOpen,
  /**
   * Closes all screens with a member's data, in every tab. The first screen of a tab stays open.
   */
  closeMemberScreens: () => {
    const state = rootState() as NavigationState | undefined;
    if (!state) return;
    const screens = getMemberScreens();
    const routes = state.routes.map((route) =>
      isIos() && route.state
        ? { ...route, state: reopenAbove(route.state as NavigationState, [...screens]) }
        : route,
    );
    navigationRef.resetRoot(closeScreens({ ...state, routes }, screens));
  },
  isOpenAboveTabs,

  removeFromFlow,
  closeLogin: () => closeLogin(['CREATE_ACCOUNT_SCENE', 'FORGOT_PASSWORD_SCENE']),
  /** Closes the login, and the questions about the buyer. */
  removeLoginFlow: () => closeLogin(['INTRO_ASK_MIT_VELORA_SCENE', ...buyerQuestions]),
  /** Whether the visitor is choosing how to pay, or is on the bank's page. */
  isPaying: () => isOpenAboveTabs(paymentScenes),
};
