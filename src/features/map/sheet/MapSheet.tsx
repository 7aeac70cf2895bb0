import BottomSheet from '@gorhom/bottom-sheet';
import {
  BaseNavigationContainer,
  DefaultTheme,
  NavigationIndependentTree,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import {
  memo,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  type ComponentType,
  type ReactElement,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/hooks';
import { showSelector } from '@/features/map/map/categoryToShowSlice';
import { Categories } from '@/features/park/places/categories';
import { useHiddenScroll } from '@/platform/hiddenScroll';
import { InFront } from '@/ui/headers/InFront';
import { Spinner } from '@/ui/spinner/Spinner';

import { FoodSheet } from './FoodSheet';
import { MainSheet } from './MainSheet';
import { RideSheet } from './RideSheet';
import { ServiceSheet } from './ServiceSheet';
import { SheetProvider, SNAP_POINTS, SNAP_POINTS_PAGE, type SheetPlace } from './sheetContext';
import { CustomBackground, Indicator, noControl } from './SheetFrame';
import type { useSheetContainer } from './useSheetContainer';

const Stack = createNativeStackNavigator<ParamListBase>();

const screens = {
  MAIN_MAP_BOTTOM_SCREEN: MainSheet,
  MAP_RIDE_ITEM_SCREEN: RideSheet,
  MAP_FOOD_ITEM_SCREEN: FoodSheet,
  MAP_LOCATION_SERVICE_ITEM_SCREEN: ServiceSheet,
};

/** The first screen for the map of a single page. Other maps start with the list. */
const firstScreens: Partial<Record<string, keyof typeof screens>> = {
  [Categories.RIDES]: 'MAP_RIDE_ITEM_SCREEN',
  [Categories.FOOD_AND_DRINK]: 'MAP_FOOD_ITEM_SCREEN',
  [Categories.SERVICE]: 'MAP_LOCATION_SERVICE_ITEM_SCREEN',
  [Categories.SCENES]: 'MAP_LOCATION_SERVICE_ITEM_SCREEN',
};

/** Transparent, so that the sheet's background is visible. */
const theme = {
  ...DefaultTheme,
  colors: {
    primary: 'transparent',
    background: 'transparent',
    card: 'transparent',
    text: 'transparent',
    border: 'transparent',
    notification: 'transparent',
  },
};

const screenOptions = {
  headerShown: false,
  contentStyle: { backgroundColor: 'transparent' },
} as const;

const screenLayout = ({ children }: { children: ReactElement }) => (
  <InFront isPart collapsable={false} style={styles.fill}>
    {children}
  </InFront>
);

type StackProps = ReturnType<typeof useSheetContainer> & {
  pageId?: string;
  pageCategory?: string;
};

/**
 * The sheet has its own navigation, separate from that of the app. A `NavigationContainer` would also
 * take Android's back button from the screens above the map.
 */
const SheetStack = memo(function SheetStack(props: StackProps) {
  const { container, onReady, pageId, pageCategory } = props;
  const first = (pageId && firstScreens[pageCategory ?? '']) || 'MAIN_MAP_BOTTOM_SCREEN';
  return (
    <NavigationIndependentTree>
      <BaseNavigationContainer ref={container} theme={theme} onReady={onReady}>
        <Stack.Navigator
          initialRouteName={first}
          screenOptions={screenOptions}
          screenLayout={screenLayout}
        >
          {Object.entries(screens).map(([name, screen]) => (
            <Stack.Screen
              key={name}
              name={name}
              component={screen as ComponentType}
              initialParams={{ id: pageId }}
            />
          ))}
        </Stack.Navigator>
      </BaseNavigationContainer>
    </NavigationIndependentTree>
  );
});

type Props = StackProps & {
  place: SheetPlace;
  /** The first screen depends on the kind of the place, which is not known yet. */
  isLoading: boolean;
  /** Called with the sheet's distance from the top, in points, when it stops moving. */
  onRest: (top: number) => void;
};

/**
 * The sheet moves with a finger that goes up or down by this many points. If it goes sideways first, it
 * swipes the pictures of a place.
 */
const DRAG_START: [number, number] = [-8, 8];

/** The sheet over the map: the list of places and the details of each place. */
export function MapSheet({ place, isLoading, onRest, ...stack }: Props) {
  const sheet = useRef<BottomSheet>(null);
  const isPage = Boolean(stack.pageId);
  const minimize = useCallback(() => sheet.current?.snapToIndex(0), []);
  const open = useCallback(() => sheet.current?.snapToIndex(2), []);
  const box = useRef<View>(null);
  useHiddenScroll(box, open, minimize);
  const value = useMemo(() => ({ ...place, isPage, minimize }), [place, isPage, minimize]);

  const category = useAppSelector(showSelector.categories);
  const shown = useRef(category);
  useEffect(() => {
    if (shown.current !== category) minimize();
    shown.current = category;
  }, [category, minimize]);

  return (
    <View ref={box} style={styles.place}>
      <BottomSheet
        ref={sheet}
        {...noControl}
        index={1}
        snapPoints={isPage ? SNAP_POINTS_PAGE : SNAP_POINTS}
        enableDynamicSizing={false}
        activeOffsetY={DRAG_START}
        failOffsetX={DRAG_START}
        animatedIndex={place.index}
        animatedPosition={place.top}
        onChange={(_, top) => onRest(top)}
        backgroundComponent={CustomBackground}
        handleComponent={Indicator}
      >
        <SheetProvider value={value}>
          {isLoading ? (
            <View style={styles.loading}>
              <Spinner size={48} />
            </View>
          ) : (
            <SheetStack {...stack} />
          )}
        </SheetProvider>
      </BottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  loading: { alignItems: 'center', marginTop: 30 },
  place: {
    ...StyleSheet.absoluteFill,
    // As high as the buttons on the map. Otherwise Android draws them over the open sheet.
    elevation: 4,
    pointerEvents: 'box-none',
  },
});
