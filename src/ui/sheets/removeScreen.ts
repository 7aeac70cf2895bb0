import { StackActions, type NavigationState, type PartialState } from '@react-navigation/native';

import { navigationRef } from '@/navigation/navigationService';

type State = NavigationState | PartialState<NavigationState>;
type Place = { source: string; target?: string; isOnlyScreen: boolean };

/** Finds the screen in its stack, or the stack itself if it would be empty without the screen. */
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

/** Removes exactly this screen and keeps screens that were opened above it. */
export function removeScreen(key: string) {
  const state = navigationRef.getRootState();
  const place = state && findPlace(state, key);
  if (!place) return;
  const { source, target } = place;
  navigationRef.dispatch({ ...StackActions.pop(), source, target });
}
