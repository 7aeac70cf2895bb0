import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { smallDevice } from '@/core/config/buildConfig';
import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { LogInComponent } from '@/features/member/gates/LogInComponent';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { refreshZulDataRequest } from '@/features/zul/benefits/zulDataActions';
import { zulGeneralSelector } from '@/features/zul/benefits/zulGeneralSlice';
import { ZulFilm } from '@/features/zul/home/ZulFilm';
import { useTopHeight, ZulTop } from '@/features/zul/home/ZulTop';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { reloadActions } from '@/server/cache/reloadActions';
import { useStaleReload } from '@/server/cache/useStaleReload';
import { useIsOnItsWay } from '@/server/requests/answerOrder';
import { Button } from '@/ui/buttons/Button';
import { RetryButton } from '@/ui/buttons/RetryButton';
import { AppScrollView } from '@/ui/layout/AppScrollView';
import { RefreshControl } from '@/ui/spinner/RefreshControl';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { MasterFulgos, MasterPersonalBenefits } from './masterBenefits';
import { selectZulAction, type ZulAction, type ZulStatusForApp } from './zulAction';
import { ZulMissingZulCriteria } from './ZulMissingZulCriteria';

const { white } = colors.identity;

/**
 * Describes the programme to non-members and shows how to join. Members see it while their benefits
 * are not loaded.
 */
export function ZulDescriptionSubscene({ isPaused }: { isPaused: boolean }) {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const isMember = useAppSelector(mitVeloraSelector.hasZul);
  const benefits = useEqualSelector(zulGeneralSelector.zulMasterBenefits);
  const { height, onHeight } = useTopHeight();
  useStatusBar('light-content');
  const refresh = useStaleReload('reloadZulGeneral');
  useEffect(() => {
    if (isLoggedIn) refresh();
  }, [isLoggedIn, refresh]);
  const Header = isMember ? NotLoaded : isLoggedIn ? NextStep : Welcome;
  const reload = () => {
    if (isMember) dispatch(refreshZulDataRequest());
    dispatch(reloadActions.reloadZulGeneral());
  };
  const refreshControl = (
    <RefreshControl refreshing={false} tintColor="transparent" onRefresh={reload} />
  );
  // Without benefits, show no sheet, so that the video stays visible.
  if (!benefits.length) {
    return (
      <View style={styles.ground}>
        <View style={[styles.fill, smallDevice && styles.dim]}>
          <ZulFilm isPaused={isPaused} />
        </View>
        <ScrollView
          refreshControl={refreshControl}
          showsVerticalScrollIndicator={false}
          style={styles.over}
          contentContainerStyle={styles.content}
        >
          <Header onHeight={onHeight} />
        </ScrollView>
      </View>
    );
  }
  return (
    <AppScrollView
      backContent={<ZulFilm isPaused={isPaused} />}
      topContent={<Header onHeight={onHeight} />}
      topContentHeight={height}
      refreshControl={refreshControl}
    >
      <MasterFulgos zulMasterBenefits={benefits} />
      <MasterPersonalBenefits zulMasterBenefits={benefits} />
    </AppScrollView>
  );
}

type HeaderProps = Pick<Parameters<typeof ZulTop>[0], 'onHeight'>;

function Welcome({ onHeight }: HeaderProps) {
  const getText = useGetText();
  // These texts may be missing on the server.
  const optional = (id: TextId) => {
    const text = getText(id);
    return text === `[[${id}]]` ? '' : text;
  };
  const body = optional('ZulDescriptionModuleBody');
  return (
    <ZulTop title={optional('ZulDescriptionModuleTitle')} onHeight={onHeight}>
      {Boolean(body) && <ParsedTextHtml center color={white} fontSize={16} text={body} />}
      <LogInComponent shyButton context={MitVeloraFlowContexts.NORMAL} />
    </ZulTop>
  );
}

function NotLoaded({ onHeight }: HeaderProps) {
  const dispatch = useAppDispatch();
  const isLoading = useIsOnItsWay('zulBenefits');
  const getText = useGetText();
  return (
    <ZulTop title={getText('AppZulTopTitle')} onHeight={onHeight}>
      <ParsedTextHtml
        center
        color={white}
        fontSize={16}
        textId={isLoading ? 'LOADING_TEXT' : 'ZulNotLoaded'}
      />
      {!isLoading && <RetryButton onPress={() => dispatch(refreshZulDataRequest())} />}
    </ZulTop>
  );
}

const missing: Partial<Record<ZulAction, ZulStatusForApp>> = {
  AddSubscriptionToCard_Zul: 'NeedsMembership',
  CompleteCardInformation: 'NeedsMembershipAction',
  AllowNews_Zul: 'NeedsNewsletterPermission',
};

/** Shows a logged-in user what to do to join the programme. */
function NextStep({ onHeight }: HeaderProps) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const action = useAppSelector(selectZulAction);
  const status = missing[action];
  return (
    <ZulTop title={getText('NoZulGainPerksAccessLabel')} onHeight={onHeight}>
      <ParsedTextHtml center color={white} fontSize={16} textId={action} />
      {action === 'BuyNewSubscriptionCard_Zul' && (
        <Button
          titleId="NoZulBuyVeloraPassLabel"
          onPress={() => dispatch(appLinkRequest(scenes.getShopProductsScene()))}
        />
      )}
      {status && <ZulMissingZulCriteria zulRecommededAction={action} zulStatus={status} />}
    </ZulTop>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.identity.black },
  fill: { flex: 1 },
  /** On small phones the text overlaps the lights in the video, so dim it. */
  dim: { opacity: 0.6 },
  over: StyleSheet.absoluteFill,
  content: { paddingBottom: TAB_NAVIGATION_HEIGHT },
});
