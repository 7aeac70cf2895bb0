import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { setTrackingUpgradeType } from '@/engagement/tracking/trackingSlice';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { condensed } from '@/ui/theme/fonts';

const UPGRADE = 'Upgrade in My Velora';

type Props = {
  /** Name of the card or ticket, for tracking. */
  from: string;
  upgradeInfo: string;
  onPress: () => void;
};

/** Shown below a card or ticket that can be upgraded. */
export function UpgradeButton({ from, upgradeInfo, onPress }: Props) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const upgrade = () => {
    trackingServices.trackAddOnInApp(from);
    trackingServices.trackClick({
      type: 'button',
      label: getText('TourPassUpradeRecommendedAction'),
      upgradeInfo,
      upgradeType: UPGRADE,
      timestamp: new Date().toString(),
    });
    dispatch(setTrackingUpgradeType(UPGRADE));
    onPress();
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

const font = condensed(18, 22);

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
