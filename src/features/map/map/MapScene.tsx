import { useFocusEffect, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { StatusBar, StyleSheet, type StatusBarStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { MapSheet } from '@/features/map/sheet/MapSheet';
import type { SheetPlace } from '@/features/map/sheet/sheetContext';
import { useSheetContainer } from '@/features/map/sheet/useSheetContainer';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { loadListRequest } from '@/server/cache/reloadActions';
import { headerLeft } from '@/ui/headers/screenOptions';
import { images } from '@/ui/images/images';
import { DISPLAY_HEIGHT } from '@/ui/theme/metrics';
import { statusBarThemeDark } from '@/ui/theme/useStatusBar';

import { CategoryBar } from './CategoryBar';
import { MapButton } from './MapButton';
import { categoryMarkers, pageMarkers } from './markers';
import { ParkMapView } from './ParkMapView';
import { getCategoryOfPin } from './pinPress';

/**
 * The map of the park: with all places in the home tab, or for a single page on top of all other
 * screens.
 */
export function MapScene({ route }: SceneProps<'MAP_TAB_SCENE' | 'MAP_SCENE'>) {
  const { id: pageId, category: pageCategory } = {
    id: undefined,
    category: undefined,
    ...route.params,
  };
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const markers = useAppSelector((state) =>
    pageId ? pageMarkers(state, pageId) : categoryMarkers(state),
  );
  const [first] = markers;
  const isLoading = useNewPlace(Boolean(pageId && !first));
  const [index, top] = [useSharedValue(0), useSharedValue(0)];
  const sheet = useMemo(() => ({ index, top }), [index, top]);
  const [restingTop, setRestingTop] = useState(DISPLAY_HEIGHT / 2);
  const { container, onReady } = useSheetContainer();
  useMapHeader(route.name === 'MAP_TAB_SCENE', sheet);

  return (
    <GestureHandlerRootView style={styles.fill}>
      <ParkMapView
        markers={markers}
        isPage={Boolean(pageId)}
        sheetTop={restingTop}
        container={container}
      />
      {!pageId && (
        <MapButton
          titleId="FilterBottomsheetTitle"
          picture={images.mapFilterIcon}
          width={20}
          onPress={() => dispatch(appLinkRequest(scenes.getFilterMapBottomSheetScene()))}
          style={{ top: insets.top + 60 }}
        />
      )}
      <MapSheet
        place={sheet}
        // When fully open, the sheet hides the map, so the map does not adjust to it.
        onRest={(at) => at > 0 && setRestingTop(at)}
        isLoading={isLoading}
        container={container}
        onReady={onReady}
        pageId={pageId}
        // Most links to a place on the map do not say what kind of place it is.
        pageCategory={pageCategory ?? (first && getCategoryOfPin(first.kind))}
      />
    </GestureHandlerRootView>
  );
}

/** On a slow connection, the visitor gets the list of all places after this time. */
const NEW_PLACE_PATIENCE_MS = 5000;

/**
 * A link may lead to a place that is newer than the lists on the phone. Loads them, and returns whether
 * the place may still arrive.
 */
function useNewPlace(isUnknown: boolean) {
  const dispatch = useAppDispatch();
  const [hasAnswer, setHasAnswer] = useState(false);
  useEffect(() => {
    if (!isUnknown) return;
    const stopWaiting = () => setHasAnswer(true);
    dispatch(loadListRequest('places', stopWaiting));
    const timer = setTimeout(stopWaiting, NEW_PLACE_PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isUnknown]);
  return isUnknown && !hasAnswer;
}

/** Height in points at which the sheet would overlap the back button. */
const UNDER_HEADER = 20;

const noButton = () => null;

/**
 * The home tab's map shows the categories in the header. Its back button hides when the sheet
 * reaches it.
 */
function useMapHeader(isTab: boolean, { top }: SheetPlace) {
  const navigation = useNavigation<NativeStackNavigationProp<Record<string, object>>>();
  useLayoutEffect(() => {
    if (isTab) navigation.setOptions({ headerRight: () => <CategoryBar /> });
  }, [isTab, navigation]);

  const statusBar = useRef<StatusBarStyle>('light-content');
  // The screen above may have changed it.
  useFocusEffect(useCallback(() => StatusBar.setBarStyle(statusBar.current), []));

  const change = (isCovered: boolean) => {
    if (isTab) navigation.setOptions({ headerLeft: isCovered ? noButton : headerLeft });
    statusBar.current = isCovered ? statusBarThemeDark : 'light-content';
    StatusBar.setBarStyle(statusBar.current);
  };
  useAnimatedReaction(
    () => top.get() < UNDER_HEADER,
    (isCovered, before) => {
      if (before !== null && isCovered !== before) scheduleOnRN(change, isCovered);
    },
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
