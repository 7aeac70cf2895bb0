import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { useAppDispatch } from '@/core/store/hooks';
import type { FaceProps } from '@/features/passes/carousel/faceProps';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import { getCardKindLook } from '@/features/passes/records/cardKinds';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { CornerRibbon } from '@/ui/content/CornerRibbon';
import { covering } from '@/ui/images/covering';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextView } from '@/ui/text/TextView';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { UpgradeMembershipTourpassButton } from './UpgradeMembershipTourpassButton';
import {
  getCardTextColor,
  hasLoyaltyLogo,
  useCardFacts,
  useEntitlementTitle,
} from './useCardFacts';

/** A season card that has a holder. A tap opens its page. */
export function PassCarouselItem({
  item,
  index,
  itemWidth,
  itemHeight,
  progress,
}: FaceProps<CardCarouselItem>) {
  const dispatch = useAppDispatch();
  const { background, border } = getCardKindLook(item.pass.kindType);
  const textColor = getCardTextColor(item.pass);
  const { status, name, offer, validFrom } = useCardFacts(item);
  const entitlement = useEntitlementTitle(item.pass);
  const size = { width: itemWidth, height: itemHeight };
  const faded = item.isExpired && styles.faded;
  // Only the card in front shows its button.
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(progress.value, [-0.3, 0, 1], [0, 1, 0], 'clamp'),
  }));

  return (
    <>
      <ButtonWrapper
        aria-label={[item.pageTitle, name, status, validFrom, offer].filter(Boolean).join(', ')}
        onPress={() => dispatch(appLinkRequest(revurozavaScenes.getVeloraCardDetailsScene(index)))}
        style={[styles.card, size]}
      >
        <View style={[styles.face, { borderColor: border }]}>
          <Img imageConfig={background} resizeMode="cover" style={styles.picture} />
          <ImgNetwork url={item.introductionImage} style={styles.picture} />
          {hasLoyaltyLogo(item) && (
            <Img
              imageConfig={images.zulLogo}
              tintColor={textColor}
              width={34}
              style={styles.logo}
            />
          )}
          {status && (
            <>
              <Img
                imageConfig={background}
                resizeMode="cover"
                style={[styles.picture, styles.veil]}
              />
              <View style={styles.middle}>
                <TextView caps center text={status} colorId="shopButtonGrey" font={large} />
              </View>
            </>
          )}
          {entitlement && <CornerRibbon text={entitlement} />}
          <View style={[styles.foot, !offer && styles.raised]}>
            <TextView
              caps
              center
              noPadding
              numberOfLines={2}
              text={name}
              color={textColor}
              font={medium}
              style={[{ maxWidth: itemWidth * 0.7 }, faded]}
            />
            <TextView
              center
              noPadding
              text={validFrom}
              color={textColor}
              font={small}
              style={faded}
            />
            {offer && (
              <View style={styles.banner}>
                <Img
                  imageConfig={images.upgradeSplash}
                  resizeMode="stretch"
                  style={styles.picture}
                />
                <TextView caps center noPadding text={offer} colorId="white" font={medium} />
                <Img
                  imageConfig={images.arrowRight}
                  tintColor={colors.identity.white}
                  width={18}
                  style={styles.arrow}
                />
              </View>
            )}
          </View>
        </View>
      </ButtonWrapper>
      {item.pass.showEntitlementUpgrade && (
        <Animated.View style={fade}>
          <UpgradeMembershipTourpassButton item={item} />
        </Animated.View>
      )}
    </>
  );
}

const small = condensed(14, 16.1);
const medium = condensed(18, 20.7);
const large = condensed(26, 29.9);

const RADIUS = 12;

const styles = StyleSheet.create({
  card: { ...boxShadowSmall, borderRadius: RADIUS, backgroundColor: colors.identity.white },
  face: { flex: 1, overflow: 'hidden', borderWidth: 1, borderRadius: RADIUS },
  picture: covering,
  logo: { position: 'absolute', top: 10, left: 12 },
  veil: { opacity: 0.9 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  foot: { position: 'absolute', bottom: 0, width: '100%', alignItems: 'center', gap: 4 },
  /** Inside the frame that is part of the card's picture. */
  raised: { bottom: 18 },
  faded: { opacity: 0.1 },
  banner: { width: '100%', height: 30, marginTop: 4, justifyContent: 'center' },
  arrow: { position: 'absolute', right: 10 },
});
