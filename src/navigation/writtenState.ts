import type { NavigationState, PartialState, Route } from '@react-navigation/native';

export type State = NavigationState | PartialState<NavigationState>;

type ScreenRoute = Pick<Route<string>, 'name' | 'params'> & { state?: State };

/**
 * React Navigation leaves out the state of navigators that React has not rendered yet. This adds
 * it, so that a navigation request sees the result of the one before, even if both come in the same
 * turn.
 */
export function addUnrenderedState(drawn: State | undefined, written: State | undefined) {
  if (!drawn) return written;
  const routes = drawn.routes.map((route): ScreenRoute => {
    const same = written?.routes.find(({ key }) => key === route.key);
    return { ...route, state: addUnrenderedState(route.state, same?.state) };
  });
  return { ...drawn, routes } as State;
}

/** The first screen of each navigator. */
export type FirstScenes = Partial<Record<string, string>>;

/**
 * The initial state for a navigator that React has not rendered yet. The last name of the path is
 * the screen on top; the names before it are the navigators around that screen.
 */
export function writeState(
  firstScenes: FirstScenes,
  navigator: string,
  before: State | undefined,
  [name = '', ...inner]: string[],
  params?: object,
): PartialState<NavigationState> {
  const routes: ScreenRoute[] = before?.routes ?? [{ name: firstScenes[navigator] ?? name }];
  const open = routes.findIndex((route) => route.name === name);
  const index = open < 0 ? routes.length : open;
  const below = routes.slice(0, index);
  const state = routes[index]?.state;
  const route: ScreenRoute = inner.length
    ? { ...routes[index], name, state: writeState(firstScenes, name, state, inner, params) }
    : { ...routes[index], name, params };
  return { routes: [...below, route], index } as PartialState<NavigationState>;
}
