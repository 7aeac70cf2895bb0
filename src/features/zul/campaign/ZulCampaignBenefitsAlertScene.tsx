import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { smallDevice } from '@/core/config/buildConfig';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { useMinute } from '@/core/time/useMinute';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { activateBenefitRequest } from '@/features/zul/benefits/benefitActions';
import {
  benefitSorter,
  isBenefitAvailable,
  isBenefitOpen,
} from '@/features/zul/benefits/benefitRules';
import { refreshZulDataRequest } from '@/features/zul/benefits/zulDataActions';
import { zulSelector } from '@/features/zul/benefits/zulSlice';
import { useFrontBenefit, ZulCarousel } from '@/features/zul/tiles/ZulCarousel';
import { ZulCarouselItemBenefit } from '@/features/zul/tiles/ZulCarouselItemBenefit';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { zulScenes } from '@/navigation/scenes/zulScenes';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { useStatusBar } from '@/ui/theme/useStatusBar';

/** A push message may be about a gift that begins in this minute. */
const isGift = (benefit: ZulBenefit) => isBenefitAvailable(benefit, Date.now());

/** Presents the campaign benefits that the member can activate, or else those already activated. */
export function ZulCampaignBenefitsAlertScene() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const campaigns = useEqualSelector(zulSelector.gifts);
  const isMember = useAppSelector(mitVeloraSelector.hasZul);
  useMinute();
  const isUseless = !isMember || !campaigns;
  useCloseIf(isUseless);
  useStatusBar('light-content');

  const current = (campaigns ?? [])
    .filter((benefit) => isBenefitOpen(benefit, Date.now()))
    .sort(benefitSorter);
  const gifts = current.filter(isGift);
  const shown = gifts.length > 0 ? gifts : current;
  const front = useFrontBenefit(shown);
  useReloadIf(!isUseless && gifts.length === 0);
  const choose = () => {
    const gift = front.item;
    if (!gift) return;
    const open = () => {
      if (!navigation.isFocused()) return;
      navigation.goBack();
      dispatch(appLinkRequest(zulScenes.getZulDetailsScene(gift.apiBenefitId ?? gift.id)));
    };
    if (isGift(gift)) dispatch(activateBenefitRequest(gift, open));
    else open();
  };
  if (isUseless) return <SceneBackground theme="dark" />;
  const name = front.item?.subtitle || front.item?.title;
  return (
    <View style={styles.fill}>
      <SceneBackground theme="dark" />
      <View aria-hidden style={styles.raysFrame}>
        <Animated.View style={turning}>
          <Img imageConfig={images.zulRays} />
        </Animated.View>
      </View>
      <OverflowScrollView
        contentContainerStyle={[styles.content, { paddingTop: top + (smallDevice ? 50 : 70) }]}
      >
        <View style={styles.texts}>
          <Heading
            bold
            center
            size={smallDevice ? 'large' : 'xl'}
            titleId="ZulCampaignBenefitTitle"
            color={colors.identity.ivory}
          />
          <TextPlain center ivory size="medium" textId="ZulCampaignBenefitDescription" />
        </View>
        <ZulCarousel benefits={shown} front={front} itemComponent={ZulCarouselItemBenefit} />
        <Button
          titleId="ZulActivateCampaignBenefit"
          // Screen readers also reach the other gifts, so they must say which one is meant.
          aria-label={name && `${getText('ZulActivateCampaignBenefit')}: ${name}`}
          disabled={!front.item}
          outerStyle={styles.button}
          onPress={choose}
        />
      </OverflowScrollView>
    </View>
  );
}

/** Leads users without the programme to the loyalty tab below, which tells how to join. */
function useCloseIf(isUseless: boolean) {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      if (!isUseless) return;
      // If a link has just opened the tab, its stack can only go back after the first render.
      const timer = setTimeout(() => dispatch(popRequest()));
      return () => clearTimeout(timer);
    }, [dispatch, isUseless]),
  );
}

/** A push message may be about a gift that is newer than the data on the phone. */
function useReloadIf(isEmpty: boolean) {
  const dispatch = useAppDispatch();
  const [wasEmpty] = useState(isEmpty);
  useEffect(() => {
    if (wasEmpty) dispatch(refreshZulDataRequest());
  }, [dispatch, wasEmpty]);
}

const turning = {
  animationName: { to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: '15s',
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  raysFrame: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  content: { justifyContent: 'space-evenly', gap: smallDevice ? 0 : 20, paddingBottom: 30 },
  texts: { gap: 6, marginHorizontal: 30 },
  button: { marginHorizontal: 30 },
});
