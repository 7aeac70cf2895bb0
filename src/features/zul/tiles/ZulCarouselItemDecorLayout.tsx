import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { smallDevice } from '@/core/config/buildConfig';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';

const { gold, grey, ivory, shopButtonGrey, white } = colors.identity;

type DecorTheme = 'personal' | 'campaign' | 'black';

type Props = {
  width: number;
  /** By default in proportion to the width, but not too low for the content. */
  height?: number;
  theme?: DecorTheme;
  /** `first` and `last` mark the ends of a row of personal benefits. */
  first?: boolean;
  last?: boolean;
  used?: boolean;
  children?: ReactNode;
};

const personal = {
  first: [images.zulCarouselPersonalLeft, images.zulCarouselPersonalLeftRedeemed],
  last: [images.zulCarouselPersonalRight, images.zulCarouselPersonalRightRedeemed],
  middle: [images.zulCarouselPersonalMiddle, images.zulCarouselPersonalMiddleRedeemed],
};

/** Colours and picture of the frame, by theme and state. */
function getLooks({ theme, first, last, used }: Props) {
  if (theme === 'campaign') {
    const picture = used ? images.zulCarouselCampaignRedeemed : images.zulBenefitBg;
    return { color: white, tint: ivory, picture, corners: styles.corners };
  }
  if (theme === 'black') return { color: grey, tint: gold, corners: styles.corners };
  const end = (first && 'first') || (last && 'last') || 'middle';
  return {
    color: shopButtonGrey,
    tint: used ? colors.context.faded : gold,
    picture: personal[end][used ? 1 : 0],
    corners: { first: styles.left, last: styles.right, middle: undefined }[end],
  };
}

/** Leaves room for a picture, two lines of text and a countdown, in points. */
const MIN_HEIGHT = smallDevice ? 165 : 190;

/** Ornamented frame for a benefit. */
export function ZulCarouselItemDecorLayout(props: Props) {
  const { width, height = Math.max((width * 173) / 327, MIN_HEIGHT), theme, children } = props;
  const { color, tint, picture, corners } = getLooks(props);
  const strip = (
    <Img
      aria-hidden
      imageConfig={images.zulBenefitOrnament}
      tintColor={tint}
      resizeMode="stretch"
      style={[{ width: width - 10 }, theme === 'black' && styles.high]}
    />
  );
  return (
    <View style={[styles.frame, corners, { width, height, backgroundColor: color }]}>
      <Img aria-hidden imageConfig={picture} style={[styles.picture, { width, height }]} />
      {strip}
      {children}
      <View style={styles.turned}>{strip}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'space-between',
    overflow: 'hidden',
    paddingVertical: 5,
  },
  corners: { borderRadius: 4 },
  left: { borderTopLeftRadius: 4, borderBottomLeftRadius: 4 },
  right: { borderTopRightRadius: 4, borderBottomRightRadius: 4 },
  picture: { position: 'absolute', top: 0, left: 0 },
  high: { height: 30 },
  turned: { transform: [{ rotate: '180deg' }] },
});
