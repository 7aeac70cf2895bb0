import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { setTrackingUpgradeType } from '@/engagement/tracking/trackingSlice';
import { useEntitlementTitle } from '@/features/passes/cards/useCardFacts';
import { startRecommendedActionRequest } from '@/features/passes/recommendedActions/recommendedActionActions';
import { RecommendedActionsConfigSale } from '@/features/passes/recommendedActions/recommendedActionConfigs';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import { getApplicableEntitlementOptionsRequest } from '@/features/shop/tourpassUpgrade/tourpassUpgradeActions';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { condensed } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

const UPGRADE = 'Upgrade in My Velora';
const UPGRADE_INFO = 'HQF3 Upgrade Varira';

/** Returns a function that starts adding a tour pass to the card. */
function useTourPassUpgrade({ visualId }: CardCarouselItem) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  return () => {
    trackingServices.trackClick({
      type: 'button',
      label: getText('TourPassUpradeRecommendedAction'),
      upgradeInfo: UPGRADE_INFO,
      upgradeType: UPGRADE,
      timestamp: new Date().toString(),
    });
    dispatch(getApplicableEntitlementOptionsRequest(visualId));
    dispatch(setTrackingUpgradeType(UPGRADE));
    dispatch(
      appLinkRequest(mitVeloraScenes.getUpgradeVindelCardTourPassInfoScene(visualId), UPGRADE_INFO),
    );
  };
}

const Offer = (props: Pick<ButtonProps, 'titleId' | 'theme' | 'onPress'>) => (
  <Button outerStyle={styles.offer} {...props} />
);

/** Extras that the card already has, and buttons for what the park offers. */
export function CardOffers({ card }: { card: CardCarouselItem }) {
  const dispatch = useAppDispatch();
  const upgradeTourPass = useTourPassUpgrade(card);
  const { details, showEntitlementUpgrade } = card.pass;
  const entitlement = useEntitlementTitle(card.pass);
  const sale = RecommendedActionsConfigSale[details?.recommendedActionSale ?? -1];
  return (
    <>
      {entitlement && (
        <View style={styles.band}>
          <Img
            aria-hidden
            imageConfig={images.upgradeSplash}
            resizeMode="stretch"
            style={styles.bandPicture}
          />
          <TextView caps center noPadding text={entitlement} colorId="white" font={bandFont} />
        </View>
      )}
      {sale && (
        <Offer
          titleId={sale.titleLabelId}
          onPress={() => dispatch(startRecommendedActionRequest(card, sale))}
        />
      )}
      {showEntitlementUpgrade && (
        <Offer theme="dark" titleId="TourPassUpradeRecommendedAction" onPress={upgradeTourPass} />
      )}
    </>
  );
}

const bandFont = condensed(18, 22);
const BAND = 32;

const styles = StyleSheet.create({
  band: { height: BAND, justifyContent: 'center' },
  bandPicture: { ...StyleSheet.absoluteFill, width: DISPLAY_WIDTH, height: BAND },
  offer: { marginTop: 16, marginHorizontal: 30 },
});
