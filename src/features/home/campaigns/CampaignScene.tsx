import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLanguage } from '@/core/language/languageService';
import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import type { FrontPageCampaign } from '@/features/home/frontPage/assembleFrontPage';
import { homeSelector } from '@/features/home/frontPage/homeSlice';
import { appLinkRequest, rawLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { Button } from '@/ui/buttons/Button';
import { UnknownPage } from '@/ui/content/UnknownPage';
import { AppScrollView } from '@/ui/layout/AppScrollView';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { condensed, Georgia } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';
import { TAB_OVAL_HEIGHT } from '@/ui/theme/tabMetrics';

import { logHighlight } from './highlightEvents';

/** The page of one campaign, given as a whole or by the id of a stored one. */
export function CampaignScene({ route }: SceneProps<'CAMPAIGN_SCENE'>) {
  const { campaign: given, campaignId = '' } = route.params;
  const stored = useEqualSelector((state) => homeSelector.campaignById(state, campaignId));
  const campaign = given ?? stored;
  if (!campaign) return <UnknownPage list="frontpageCampaign" id={campaignId} />;
  return <CampaignPage campaign={campaign} />;
}

function CampaignPage({ campaign }: { campaign: FrontPageCampaign }) {
  const language = useLanguage();
  const { top } = useSafeAreaInsets();
  useEffect(() => logHighlight('view', campaign), [campaign, language]);

  return (
    <View style={styles.fill}>
      <AppScrollView
        shop
        backContent={<CampaignPicture url={campaign.image} />}
        topContentHeight={PICTURE_HEIGHT - HILL_HEIGHT - top}
      >
        <CampaignTexts campaign={campaign} />
      </AppScrollView>
      {!campaign.hideButton && <CampaignButton campaign={campaign} />}
    </View>
  );
}

/** Shows the whole picture, with a blurred copy behind it to fill the sides. */
const CampaignPicture = ({ url }: { url?: string }) => (
  <View style={styles.picture}>
    <ImgNetwork url={url} blurRadius={BLUR} style={styles.blurred} />
    <ImgNetwork url={url} contentFit="contain" transition={200} />
  </View>
);

function CampaignTexts({ campaign }: { campaign: FrontPageCampaign }) {
  const { hint, title, location, introductionText, mainText } = campaign;
  return (
    <View style={styles.texts}>
      {Boolean(hint) && <TextPlain bold caps center gold text={hint} font={hintFont} />}
      <PageTitle size="xl" title={title} />
      {Boolean(location) && (
        <TextPlain
          center
          size="medium"
          color={colors.identity.shopGrey}
          text={location}
          textStyle={Georgia.italic}
        />
      )}
      {Boolean(introductionText) && (
        <ParsedTextHtml
          center
          color={colors.identity.gold}
          fontSize={16}
          lineHeight={24}
          text={introductionText}
          style={styles.introduction}
        />
      )}
      {Boolean(mainText) && (
        <ParsedTextHtml
          color={colors.identity.shopButtonGrey}
          fontSize={16}
          lineHeight={24}
          text={mainText}
          onLinkPress={(link) => logHighlight('link_click', campaign, { click_url: link })}
        />
      )}
    </View>
  );
}

/** Opens the campaign's link, or the shop if it has none. */
function CampaignButton({ campaign }: { campaign: FrontPageCampaign }) {
  const dispatch = useAppDispatch();
  const { link, buttonText } = campaign;
  const follow = () => {
    if (!link) return dispatch(appLinkRequest(scenes.getShopProductsScene()));
    dispatch(rawLinkRequest(link));
    logHighlight('cta_button_click', campaign, { click_url: link });
  };
  return (
    <Button
      title={buttonText}
      titleId="AppCampaignsButtonText"
      outerStyle={styles.button}
      onPress={follow}
    />
  );
}

/** Pictures with sides of 3:2 fill the width. */
const PICTURE_HEIGHT = Math.round(DISPLAY_WIDTH / 1.5);
/** The curved top of the sheet covers this much of the picture. */
const HILL_HEIGHT = 28;
const BLUR = 20;

const hintFont = condensed(20, 24);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  picture: { height: PICTURE_HEIGHT, overflow: 'hidden' },
  // Its edges fade, so they are outside the frame.
  blurred: { position: 'absolute', inset: -2 * BLUR },
  texts: { marginHorizontal: 33, paddingTop: 50, paddingBottom: 100 },
  introduction: { marginTop: 10 },
  // Above the round part of the tab bar.
  button: { position: 'absolute', right: 33, bottom: 10 + TAB_OVAL_HEIGHT, left: 33 },
});
