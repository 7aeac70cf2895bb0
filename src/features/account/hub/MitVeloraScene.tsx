import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeOutRight, FlipInYLeft } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getDeviceHeight, smallDevice } from '@/core/config/buildConfig';
import type { AppState } from '@/core/store/appState';
import { useAppSelector } from '@/core/store/hooks';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { FinalizeProfileGate } from '@/features/member/gates/FinalizeProfileGate';
import { LogInComponent } from '@/features/member/gates/LogInComponent';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { useCheckForPassUpgrade } from '@/features/seasonCards/upgrade/useCheckForPassUpgrade';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { AppScrollView, type AppScrollViewHandle } from '@/ui/layout/AppScrollView';
import { RefreshControl } from '@/ui/spinner/RefreshControl';
import { colors } from '@/ui/theme/colors';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';

import { hubCategories } from './hubCategories';
import { findHubCategory, isWholeCategory, type HubCategoryKey } from './hubSections';
import { HubTop } from './HubTop';
import { isCompact } from './isCompact';
import { useHubRefresh } from './useHubRefresh';
import { useMissingDetails } from './useMissingDetails';

type Props = SceneProps<'MIT_VELORA_SCENE'>;

/** The first screen of the account tab: the member's cards, ride photos and tickets. */
export function MitVeloraScene({ route }: Props) {
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const needsDetails = useMissingDetails();
  const isFocused = useIsFocused();
  const { category, setCategory, ...content } = useCategory(route.params?.jumpToSectionId);
  const reload = useHubRefresh(category);
  useCheckForPassUpgrade();
  const view = useRef<AppScrollViewHandle>(null);
  const topHeight = useTopHeight();
  useEffect(() => view.current?.resetHeight(), [category]);

  if (!isLoggedIn) return <Visitor />;
  if (needsDetails) return <FinalizeProfileGate />;
  const { Content } = hubCategories.find(({ key }) => key === category) ?? hubCategories[0]!;
  return (
    <AppScrollView
      ref={view}
      darkStatusBar
      disabledOpacity
      noDiamondOverlay
      childrenBackgroundColor={colors.identity.white}
      topContentHeight={topHeight}
      topContent={<HubTop category={category} onChoose={setCategory} />}
      refreshControl={
        <RefreshControl refreshing={false} tintColor="transparent" onRefresh={reload} />
      }
    >
      <Animated.View
        key={category}
        entering={isFocused ? FlipInYLeft.duration(500) : undefined}
        exiting={FadeOutRight.duration(300)}
      >
        <Content {...content} />
      </Animated.View>
    </AppScrollView>
  );
}

/**
 * At the gate, a member without a valid season card needs the tickets. Undefined until the account is
 * known.
 */
function findFirstCategory(state: AppState): HubCategoryKey | undefined {
  if (!mitVeloraSelector.profile(state)) return undefined;
  const needsTickets =
    !mitVeloraSelector.passes(state)?.some(({ isExpired }) => !isExpired) &&
    Boolean(mitVeloraSelector.tickets(state)?.length);
  return needsTickets ? 'TicketsAndTourpass' : 'VeloraCards';
}

/** The selected category, and the section that a link wants to open. */
function useCategory(sectionToShowId: Props['route']['params']['jumpToSectionId']) {
  const navigation = useNavigation<{ setParams: (params: Props['route']['params']) => void }>();
  const isFocused = useIsFocused();
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  // Taken from the link at once: after a purchase, a ticket may cover this screen before it is ready.
  const [category, setCategory] = useState(() => findHubCategory(sectionToShowId ?? ''));
  const firstCategory = useAppSelector(findFirstCategory);
  // Only once: the page must not change when the member gets a card later.
  if (!category && firstCategory) setCategory(firstCategory);
  const onSectionShown = useCallback(
    () => navigation.setParams({ jumpToSectionId: undefined }),
    [navigation],
  );
  const wasSeen = useRef(false);
  useEffect(() => {
    if (!sectionToShowId) {
      wasSeen.current = false;
      return;
    }
    // When the user returns, keep the last selected category and ignore the old link. After a purchase,
    // a link opens this screen below the receipt, and the user has not seen it yet. Nor has a visitor who
    // must log in first.
    if (!isFocused && wasSeen.current) return onSectionShown();
    wasSeen.current = isFocused && isLoggedIn;
    const wanted = findHubCategory(sectionToShowId);
    if (wanted) setCategory(wanted);
    // For a single section, the category's content calls this. It lets the same link work again.
    if (isWholeCategory(sectionToShowId)) onSectionShown();
  }, [isFocused, isLoggedIn, onSectionShown, sectionToShowId]);
  return { category: category ?? 'VeloraCards', setCategory, sectionToShowId, onSectionShown };
}

function Visitor() {
  const { top } = useSafeAreaInsets();
  return (
    <AppScrollView darkStatusBar noDiamondOverlay>
      <View style={[styles.login, { paddingTop: top + (smallDevice ? 0 : 60) }]}>
        <LogInComponent
          titleId="MitVeloraLoginMethodTitle"
          bodyId="MitVeloraLoginMethodText"
          context={MitVeloraFlowContexts.NORMAL}
        />
      </View>
    </AppScrollView>
  );
}

/** The high top needs this height between the clock and the lower edge, in points. */
const ROOM_FOR_HIGH_TOP = 880;
/** A stack of cards needs this height without the top, in points. */
const ROOM_BELOW_TOP = 478;

/** In points. Low on most phones, so that the whole stack is visible without scrolling. */
function useTopHeight() {
  const { top, bottom } = useSafeAreaInsets();
  if (isCompact) return 172;
  const room = getDeviceHeight() - top - bottom;
  if (room >= ROOM_FOR_HIGH_TOP) return 350;
  return Math.min(Math.max(room - ROOM_BELOW_TOP, 220), 250);
}

const styles = StyleSheet.create({
  login: { paddingHorizontal: 30, paddingBottom: TAB_NAVIGATION_HEIGHT },
});
