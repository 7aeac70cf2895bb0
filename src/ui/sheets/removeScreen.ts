import { StackActions, type NavigationState, type PartialState } from '@react-navigation/native';

import { navigationRef } from '@/navigation/navigationService';

type State = NavigationState | PartialState<NavigationState>;
type Place = { source: string; target?: string; isOnlyScreen: boolean };

/** The screen in its stack, or what holds that stack when it would be left empty. */
function findPlace(state: State, key: string): Place | undefined {
  const isOnlyScreen = state.routes.length === 1;
  for (const route of state.routes) {
    const here = { source: route.key ?? '', target: state.key, isOnlyScreen };
    if (route.key === key) return here;
    const inside = route.state && findPlace(route.state, key);
    if (inside) return inside.isOnlyScreen ? here : inside;
  }
  return undefined;
}

/** Takes this very screen away, and leaves what may have been opened above it meanwhile. */
export function removeScreen(key: string) {
  const state = navigationRef.getRootState();
  const place = state && findPlace(state, key);
  if (!place) return;
  const { source, target } = place;
  navigationRef.dispatch({ ...StackActions.pop(), source, target });
}
