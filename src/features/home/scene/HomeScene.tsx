import { useFocusEffect } from '@react-navigation/native';
import { AnimatedFlashList } from '@shopify/flash-list';
import { useMemo, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { CampaignItem } from '@/features/home/campaigns/CampaignItem';
import { useImpressions } from '@/features/home/campaigns/useImpressions';
import type { FrontPageCampaign } from '@/features/home/frontPage/assembleFrontPage';
import { ExperienceCarousel } from '@/features/home/frontPage/ExperienceCarousel';
import { homeSelector } from '@/features/home/frontPage/homeSlice';
import { ProgramCarousel } from '@/features/home/programme/ProgramCarousel';
import { getUniqueInterestPoints } from '@/features/park/places/sortPlaces';
import { nativeDriver } from '@/platform/nativeDriver';
import { reloadActions } from '@/server/cache/reloadActions';
import { useStaleReload } from '@/server/cache/useStaleReload';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Separator } from '@/ui/lists/Separator';
import { RefreshControl } from '@/ui/spinner/RefreshControl';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { HomeHero } from './HomeHero';
import { usePushNudge } from './usePushNudge';

/** The home tab: what happens in the park today. */
export function HomeScene() {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const campaigns = useShownCampaigns();
  const [scrolled] = useState(() => new Animated.Value(0));
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], {
        useNativeDriver: nativeDriver,
      }),
    [scrolled],
  );
  const onViewableItemsChanged = useImpressions();
  useStatusBar('light-content');
  useFocusEffect(useStaleReload('reloadData'));
  usePushNudge();

  return (
    <View style={styles.fill}>
      <SceneBackground />
      <AnimatedFlashList
        data={campaigns}
        keyExtractor={keyOf}
        renderItem={renderCampaign}
        onScroll={onScroll}
        scrollEventThrottle={8}
        onViewableItemsChanged={onViewableItemsChanged}
        viewabilityConfig={halfInView}
        showsVerticalScrollIndicator={false}
        refreshControl={
          <RefreshControl
            // The loading overlay already shows that data is loading.
            refreshing={false}
            tintColor="transparent"
            progressViewOffset={top}
            onRefresh={() => dispatch(reloadActions.reloadData())}
          />
        }
        contentContainerStyle={styles.content}
        ListHeaderComponent={
          <>
            <HomeHero scrolled={scrolled} />
            <ExperienceCarousel />
            <ProgramCarousel />
            {campaigns.length > 0 && (
              <Separator textId="AppCampaignsSeparatorText" style={styles.separator} />
            )}
          </>
        }
      />
    </View>
  );
}

/** Campaigns without a picture are meant for other places in the app. */
function useShownCampaigns() {
  const campaigns = useEqualSelector(homeSelector.campaigns);
  return useMemo(
    () =>
      getUniqueInterestPoints(campaigns)
        .filter(({ image }) => image)
        .sort((a, b) => a.sortOrder - b.sortOrder),
    [campaigns],
  );
}

const keyOf = ({ id }: FrontPageCampaign) => id;
const renderCampaign = ({ item, index }: { item: FrontPageCampaign; index: number }) => (
  <CampaignItem campaign={item} index={index} />
);
const halfInView = { itemVisiblePercentThreshold: 50 };

const styles = StyleSheet.create({
  fill: { flex: 1 },
  separator: { marginBottom: 10 },
  content: { paddingBottom: TAB_NAVIGATION_HEIGHT },
});
