import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { setTrackingUpgradeType } from '@/engagement/tracking/trackingSlice';
import { appLinkRequest, rawLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Picture } from '@/ui/content/Picture';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextView } from '@/ui/text/TextView';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { DomaineDisplay } from '@/ui/theme/fonts';
import { splashBackground } from '@/ui/theme/splashBackground';

import type { InAppExperience } from './assembleFrontPage';

export const EXPERIENCE_ITEM_HEIGHT = 128;

/** Opens the scanner for upgrading a tour pass. The usage statistics record where it was opened. */
const UPGRADE_LINK = 'app:606';
const UPGRADE_PAGE = 'HQF3 Upgrade Varira';

function useOpenExperience({ title, link, intro }: InAppExperience) {
  const dispatch = useAppDispatch();
  return () => {
    if (intro) {
      trackingServices.trackProgramme('campaign event click', { eventName: intro.title });
      dispatch(appLinkRequest(scenes.getCampaignScene(intro)));
    } else if (link?.startsWith(UPGRADE_LINK)) {
      trackingServices.trackClick({
        timestamp: new Date().toString(),
        upgradeInfo: UPGRADE_PAGE,
        label: title,
        type: 'button',
      });
      dispatch(setTrackingUpgradeType('Upgrade via QR'));
      dispatch(rawLinkRequest(link, UPGRADE_PAGE));
    } else if (link) {
      trackingServices.trackOutboundLinkClick(link, title);
      dispatch(rawLinkRequest(link));
    }
  };
}

type Props = { item: InAppExperience; width: number };

/** A picture with an icon and a title. */
export const ExperienceItem = memo(function ExperienceItem({ item, width }: Props) {
  const { title, icon, image } = item;
  return (
    <ButtonWrapper onPress={useOpenExperience(item)} style={[styles.tile, { width }]}>
      <View style={styles.card}>
        <Picture url={image} style={styles.picture} />
        {Boolean(icon) && <View style={[styles.picture, styles.veil]} />}
        <ImgNetwork url={icon} contentFit="contain" style={styles.icon} />
        <TextView
          adjustsFontSizeToFit
          center
          noPadding
          numberOfLines={2}
          text={title}
          colorId="white"
          font={font}
        />
      </View>
    </ButtonWrapper>
  );
});

const font = { fontFamily: DomaineDisplay.Black, fontSize: 22, lineHeight: 28 };

const styles = StyleSheet.create({
  tile: { height: EXPERIENCE_ITEM_HEIGHT, paddingHorizontal: 4 },
  card: {
    ...boxShadowSmall,
    height: 120,
    alignItems: 'center',
    justifyContent: 'flex-end',
    padding: 8,
    borderRadius: 8,
    backgroundColor: splashBackground,
  },
  // Dark even without a picture, so that the light text is readable.
  picture: { ...StyleSheet.absoluteFill, borderRadius: 8, backgroundColor: splashBackground },
  veil: { backgroundColor: colors.toRgba(colors.identity.black, 0.3) },
  icon: { width: 37, height: 45 },
});
