import { StyleSheet } from 'react-native';

import { useAppDispatch } from '../../core/app/hooks';
import { useGetText } from '../../core/language/useGetText';
import { trackingServices } from '../../engagement/tracking/trackingServices';
import { setTrackingUpgradeType } from '../../engagement/tracking/trackingSlice';
import { appLinkRequest } from '../../navigation/links/linkActions';
import { mitVeloraScenes } from '../../navigation/scenes/mitVeloraScenes';
import { ButtonWrapper } from '../../ui/buttons/ButtonWrapper';
import { images } from '../../ui/images/images';
import { Img } from '../../ui/images/Img';
import { TextView } from '../../ui/text/TextView';
import { HeroicCondensed } from '../../ui/theme/fonts';
import type { CardCarouselItem } from '../records/cardItem';

const UPGRADE = 'Upgrade in My Velora';

/** Leads from a season card to a tour pass on the same card. */
export function UpgradeMembershipTourpassButton({ item }: { item: CardCarouselItem }) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const upgrade = () => {
    trackingServices.trackAddOnInApp(item.pageTitle ?? '');
    trackingServices.trackClick({
      type: 'button',
      label: getText('TourPassUpradeRecommendedAction'),
      upgradeInfo: 'HQF3 Upgrade VindelCard Varira',
      upgradeType: UPGRADE,
      timestamp: new Date().toString(),
    });
    dispatch(setTrackingUpgradeType(UPGRADE));
    dispatch(appLinkRequest(mitVeloraScenes.getUpgradeVindelCardTourPassInfoScene(item.visualId)));
  };
  return (
    <ButtonWrapper onPress={upgrade} style={styles.row}>
      <Img gold aria-hidden imageConfig={images.circlePlusSolid} width={20} />
      <TextView
        caps
        noPadding
        textId="TourPassUpradeRecommendedAction"
        colorId="gold"
        font={font}
      />
    </ButtonWrapper>
  );
}

const font = { fontFamily: HeroicCondensed.Bold, fontSize: 18, lineHeight: 22 };

const styles = StyleSheet.create({
  row: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
  },
});
