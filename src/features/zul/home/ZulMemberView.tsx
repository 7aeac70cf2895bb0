import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { useMinute } from '@/core/time/useMinute';
import { refreshZulDataRequest } from '@/features/zul/benefits/zulDataActions';
import { zulNotificationsSelector } from '@/features/zul/benefits/zulNotificationsSlice';
import { zulSelector } from '@/features/zul/benefits/zulSlice';
import { ZulBenefitsFilter } from '@/features/zul/filter/ZulBenefitsFilter';
import { ZulBenefitsGrid } from '@/features/zul/filter/ZulBenefitsGrid';
import { ZulCarousel } from '@/features/zul/tiles/ZulCarousel';
import { reloadActions } from '@/server/cache/reloadActions';
import { AppScrollView } from '@/ui/layout/AppScrollView';
import { Separator } from '@/ui/lists/Separator';
import { RefreshControl } from '@/ui/spinner/RefreshControl';
import { TextPlain } from '@/ui/text/TextPlain';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { ZulFilm } from './ZulFilm';
import { ZulNextLevelNotification } from './ZulNextLevelNotification';
import { useTopHeight, ZulTop } from './ZulTop';

const { gold, ivory } = colors.identity;

type Props = { isPaused: boolean };

/** The benefits of a member. */
export function ZulMemberView({ isPaused }: Props) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const { height, onHeight } = useTopHeight();
  const refresh = () => {
    dispatch(refreshZulDataRequest());
    dispatch(reloadActions.reloadZulGeneral(false));
  };
  return (
    <AppScrollView
      nestedScrollEnabled
      backContent={<ZulFilm isPaused={isPaused} />}
      topContent={
        <ZulTop title={getText('AppZulTopTitle')} onHeight={onHeight}>
          <TextPlain center white size="intermediate" textId="AppZulTopBody" />
        </ZulTop>
      }
      topContentHeight={height}
      refreshControl={
        <RefreshControl refreshing={false} tintColor="transparent" onRefresh={refresh} />
      }
    >
      <MonthlyBenefits />
      <OwnBenefits />
      <NextLevel />
    </AppScrollView>
  );
}

const MonthlyBenefits = memo(function MonthlyBenefits() {
  const now = useMinute();
  const benefits = useEqualSelector((state) => zulSelector.fulgoBenefits(state, now));
  if (!benefits.length) return null;
  return (
    <>
      <Separator textId="ZulMonthlyFulgosHeadline" />
      <ZulCarousel benefits={benefits} />
    </>
  );
});

const OwnBenefits = memo(function OwnBenefits() {
  const benefits = useEqualSelector(zulSelector.personalBenefits);
  return (
    <>
      <Separator textId="ZulAllBenefitsHeadline" />
      <ZulBenefitsFilter benefits={benefits} />
    </>
  );
});

const NextLevel = memo(function NextLevel() {
  const getText = useGetText();
  const benefits = useEqualSelector(zulSelector.nextLevelBenefits);
  const visits = useAppSelector((state) => zulSelector.zulProfile(state)?.visitsRemaining ?? 0);
  const wasShown = useAppSelector(zulNotificationsSelector.notificationShown);
  if (!benefits.length) return null;
  // The server may still count the last visit.
  const headline = visits
    ? getText('ZulNextLevelBenefitsHeadline').replace('{placeholder.visits}', String(visits))
    : getText('ZulNotificationTitle');
  return (
    <>
      <View style={styles.nextLevel}>
        <View style={styles.headline}>
          <View style={styles.line} />
          <TextView
            center
            noPadding
            text={headline}
            colorId="gold"
            font={font}
            style={styles.words}
          />
          <View style={styles.line} />
        </View>
        <ZulBenefitsGrid benefits={benefits} theme="light" />
      </View>
      {!wasShown && <ZulNextLevelNotification />}
    </>
  );
});

const font = condensed(22, 26);

const styles = StyleSheet.create({
  nextLevel: { marginTop: 40, paddingVertical: 30, backgroundColor: ivory },
  headline: { flexDirection: 'row', alignItems: 'center', gap: 14, marginBottom: 24 },
  line: { flex: 1, height: 1, opacity: 0.2, backgroundColor: gold },
  words: { flexShrink: 1, maxWidth: 260 },
});
