import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { FrontPageCampaign } from '@/features/home/frontPage/assembleFrontPage';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Picture } from '@/ui/content/Picture';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { boxShadow } from '@/ui/theme/boxShadow';
import { condensed, Georgia } from '@/ui/theme/fonts';
import { splashBackground } from '@/ui/theme/splashBackground';

import { logHighlight } from './highlightEvents';

const CARD_HEIGHT = 232;
const GAP = 25;

type Props = { campaign: FrontPageCampaign; index: number };

/** A campaign card in the home tab. */
export const CampaignItem = memo(function CampaignItem({ campaign, index }: Props) {
  const dispatch = useAppDispatch();
  const { hint, title, subtitle, image } = campaign;
  const open = () => {
    const click = `campaign_[${title}]_click`;
    trackingServices.trackProgramme('campaign event click', {
      eventName: title,
      programDate: hint,
    });
    firebaseLogEvent('click', { Home: click, button: click });
    dispatch(appLinkRequest(scenes.getCampaignScene(campaign)));
    logHighlight('click', campaign, { highlight_index: String(index) });
  };
  return (
    <ButtonWrapper onPress={open} style={styles.card}>
      <Picture url={image} style={styles.picture} />
      <Img imageConfig={images.campaignItemGradient} resizeMode="stretch" style={styles.shade} />
      <View style={styles.texts}>
        <TextView caps noPadding numberOfLines={1} text={hint} colorId="goldLight" font={small} />
        <TextView caps noPadding numberOfLines={2} text={title} colorId="white" font={large} />
        <TextView
          noPadding
          numberOfLines={1}
          text={subtitle}
          colorId="goldExtraLight"
          font={plain}
        />
      </View>
    </ButtonWrapper>
  );
});

const small = condensed(20, 22);
const large = condensed(24, 27);
const plain = { ...Georgia.normal, fontSize: 14, lineHeight: 18 };

const styles = StyleSheet.create({
  card: {
    ...boxShadow,
    height: CARD_HEIGHT,
    marginHorizontal: 26,
    marginBottom: GAP,
    justifyContent: 'flex-end',
    borderRadius: 6,
    backgroundColor: splashBackground,
  },
  // Dark even without a picture, so that the light text is readable.
  picture: { ...StyleSheet.absoluteFill, borderRadius: 6, backgroundColor: splashBackground },
  shade: { position: 'absolute', bottom: 0, width: '100%', height: 170, borderRadius: 6 },
  texts: { gap: 2, padding: 15 },
});
