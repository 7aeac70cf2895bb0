import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useOccupied } from '@/core/interruptions/useOccupied';
import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { useMinute } from '@/core/time/useMinute';
import { trackZulBenefitAction } from '@/engagement/tracking/shopEvents';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { useBenefitLabel } from '@/features/zul/benefits/benefitLabels';
import { isBenefitAvailable, isBenefitInUse } from '@/features/zul/benefits/benefitRules';
import {
  BenefitStatus,
  BenefitVoucherType,
  LoyaltyUsageText,
} from '@/features/zul/benefits/loyaltyEnums';
import { zulSelector } from '@/features/zul/benefits/zulSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { zulScenes } from '@/navigation/scenes/zulScenes';
import { Button } from '@/ui/buttons/Button';
import { PageGone } from '@/ui/content/PageGone';
import { AppScrollView } from '@/ui/layout/AppScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { useScreenBrightnessFull } from '@/ui/scanner/useScreenBrightnessFull';
import { splashBackground } from '@/ui/theme/splashBackground';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { LoginOverlay } from './LoginOverlay';
import { usePushOffer } from './usePushOffer';
import { ZulBenefitDetail } from './ZulBenefitDetail';
import { ZulBenefitRestrictedOverlay } from './ZulBenefitRestrictedOverlay';

/** Page of a benefit. Shows the voucher once the benefit is activated. */
export function ZulBenefitDetailsScene({ route }: SceneProps<'ZUL_BENEFIT_DETAILS_SCENE'>) {
  const { id } = route.params;
  const benefit = useEqualSelector(
    (state) => zulSelector.getBenefitByCmsId(state, id) ?? zulSelector.getBenefitById(state, id),
  );
  usePushOffer();
  useOccupied('code', benefit !== undefined && isBenefitInUse(benefit));
  useScreenBrightnessFull(benefit?.voucherType === BenefitVoucherType.QrCode);
  const isLoaded = useAppSelector((state) => zulSelector.zulProfile(state)?.slots !== undefined);
  const used = useAppSelector(zulSelector.selectedBenefit);
  const isMember = useAppSelector(mitVeloraSelector.hasZul);
  if (benefit) return <Benefit benefit={benefit} />;
  // The server may leave out a benefit after its last use.
  const isUsed = used && [used.id, used.apiBenefitId].includes(id);
  if (!isMember) return <UnknownBenefit />;
  return isLoaded && !isUsed ? <PageGone /> : null;
}

const noHeight = () => {};

/** Only members of the programme load all benefits. Tells others who follow a link how to join. */
function UnknownBenefit() {
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  useStatusBar('light-content');
  const Overlay = isLoggedIn ? ZulBenefitRestrictedOverlay : LoginOverlay;
  return (
    <View style={styles.fill}>
      <SceneBackground theme="dark" />
      <Overlay setHeight={noHeight} />
    </View>
  );
}

const PICTURE_HEIGHT = 300;
/** Distance in points from the top to the content, for members. */
const SHEET_TOP = 175;

const notForUse: unknown[] = [undefined, BenefitStatus.Undefined, BenefitStatus.Restricted];

/** True if the member can activate the benefit, or show it to the staff, who mark each use. */
function isUsable(benefit: ZulBenefit) {
  const now = Date.now();
  const { isMaster, status, voucherType, usageType, dateFrom, dateTo } = benefit;
  if (isMaster || notForUse.includes(status)) return false;
  if ((dateFrom && now < dateFrom) || (dateTo && now >= dateTo)) return false;
  const isMarkedByStaff =
    voucherType === BenefitVoucherType.None &&
    (usageType === LoyaltyUsageText.Unlimited || isBenefitInUse(benefit));
  return isMarkedByStaff || isBenefitAvailable(benefit, now);
}

function Benefit({ benefit }: { benefit: ZulBenefit }) {
  const { top } = useSafeAreaInsets();
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const isMember = useAppSelector(mitVeloraSelector.hasZul);
  const [login, setLogin] = useState(0);
  const [restricted, setRestricted] = useState(250);
  useMinute();
  const hasButton = isUsable(benefit);

  const overlay = isLoggedIn ? (
    <ZulBenefitRestrictedOverlay setHeight={setRestricted} />
  ) : (
    <LoginOverlay setHeight={setLogin} />
  );
  const covered = isLoggedIn ? restricted : login;
  const pictureHeight = PICTURE_HEIGHT + (isLoggedIn ? 0 : login) + (isMember ? 0 : top);
  return (
    <View style={styles.fill}>
      <AppScrollView
        backContent={
          <View style={[styles.picture, { height: pictureHeight }]}>
            <ImgNetwork url={benefit.image} />
          </View>
        }
        topContent={isMember ? undefined : overlay}
        topContentHeight={isMember ? SHEET_TOP : covered}
      >
        <ZulBenefitDetail benefit={benefit} />
        {hasButton && <View style={styles.room} />}
      </AppScrollView>
      {hasButton && <ActivateButton benefit={benefit} />}
    </View>
  );
}

/** Asks before the first use only. Later ones lead to the staff's page at once. */
function ActivateButton({ benefit }: { benefit: ZulBenefit }) {
  const dispatch = useAppDispatch();
  const label = useBenefitLabel(benefit);
  const activate = () => {
    dispatch(
      appLinkRequest(
        isBenefitInUse(benefit)
          ? zulScenes.getZulUseVoucherNone(benefit.id)
          : zulScenes.getZulActivateBenefitScene(benefit.id),
      ),
    );
    trackZulBenefitAction(benefit, 'vaelg');
  };
  return (
    <Button
      title={label('labelOverrideActivateBenefit')}
      outerStyle={styles.floating}
      onPress={activate}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  picture: { backgroundColor: splashBackground },
  room: { height: 90 },
  floating: { position: 'absolute', bottom: 34, left: 30, right: 30 },
});
