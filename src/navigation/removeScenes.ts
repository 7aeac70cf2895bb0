import type { NavigationRoute, NavigationState, ParamListBase } from '@react-navigation/native';

type StackRoute = NavigationRoute<ParamListBase, string>;

/** A stack cannot be empty, so it is reset to its first screen. */
const firstScreenOf = ({ key, name }: StackRoute): StackRoute => ({ key, name });

function removeFromNested(route: StackRoute, names: readonly string[]): StackRoute {
  const nested = route.state;
  if (!nested?.routes.some(({ name }) => names.includes(name))) return route;
  const routes = nested.routes.filter(({ name }) => !names.includes(name));
  if (!routes.length) return firstScreenOf(route);
  return { ...route, state: { ...nested, routes, index: routes.length - 1 } as NavigationState };
}

/** Removes the named screens from a navigator and from the navigators one level below it. */
export function removeScenes(state: NavigationState, names: readonly string[]): NavigationState {
  const remaining = state.routes
    .filter(({ name }) => !names.includes(name))
    .map((route) => removeFromNested(route, names));
  if (!remaining.length) return state;
  return { ...state, routes: remaining, index: remaining.length - 1 };
}

/**
 * Closes the screens above the named modal ones and opens them again, because an iPhone closes them
 * together with a modal screen.
 */
export function reopenAbove(state: NavigationState, modals: readonly string[]): NavigationState {
  const lowest = state.routes.findIndex(({ name }) => modals.includes(name));
  if (lowest < 0) return state;
  const routes = state.routes.map((route, place) =>
    place > lowest ? { ...route, key: `${route.key}-again` } : route,
  );
  return { ...state, routes };
}

/** Removes the named screens from every stack at any depth. The first screen of a stack stays. */
export function closeScreens(state: NavigationState, names: ReadonlySet<string>): NavigationState {
  const routes = state.routes
    .filter(({ name }, index) => index === 0 || !names.has(name))
    .map((route) =>
      route.state
        ? { ...route, state: closeScreens(route.state as NavigationState, names) }
        : route,
    );
  // A stack shows its last screen. Tabs are never removed, so their index stays valid.
  return { ...state, routes, index: Math.min(state.index, routes.length - 1) };
}
