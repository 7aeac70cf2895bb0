import { memo } from 'react';
import { StyleSheet, View, type Animated, type ImageRequireSource } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { settingsSelector } from '@/core/config/settingsSlice';
import { useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { frontpageDiamondSelector } from '@/features/home/frontPage/frontpageDiamondSlice';
import { OpeningHours } from '@/features/home/openingHours/OpeningHours';
import { ClippedPicture } from '@/platform/ClippedPicture';
import { getServerUrl } from '@/server/requests/serverApi';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';
import { splashBackground } from '@/ui/theme/splashBackground';

import { Diamond } from './Diamond';

const HEIGHT = 400;
const PICTURE_HEIGHT = 495;

/** Points for one unit of the drawing below, in which the screen is 350 wide. */
const SCALE = DISPLAY_WIDTH / 350;

/** All above a wide arch that dips a little at both sides. */
function drawOutline(inset: number) {
  const at = (x: number, y: number) => `${(x - 25) * SCALE} ${132.5 + (inset + y) * SCALE}`;
  return [
    `M${at(0, -450)}`,
    `L${at(0, 150)}`,
    `Q${at(25, 165)} ${at(50, 150)}`,
    `Q${at(200, 50)} ${at(350, 150)}`,
    `Q${at(375, 165)} ${at(400, 150)}`,
    `L${at(400, -450)}Z`,
  ].join('');
}

/** The park's picture of the season, on this server or another; one is packed with the app. */
function useHeaderPicture() {
  const picture = useAppSelector(settingsSelector.getHomeSceneBackgroundImage);
  if (!picture) return images.homeImgFallback.image as ImageRequireSource;
  return picture.includes('http') ? picture : `${getServerUrl()}${picture}`;
}

type Props = {
  /** How far the screen is scrolled: the pattern stays while the picture moves. */
  scrolled: Animated.Value;
};

/** The head of the home tab: the park, its hours today, and shortcuts in a zigzag row. */
export const HomeHero = memo(function HomeHero({ scrolled }: Props) {
  const { top } = useSafeAreaInsets();
  const diamonds = useEqualSelector(frontpageDiamondSelector.getDiamonds);
  const height = HEIGHT + top;
  return (
    <View style={[styles.hero, { height }]}>
      <ClippedPicture
        source={useHeaderPicture()}
        path={drawOutline(top)}
        width={DISPLAY_WIDTH}
        height={height}
        pictureHeight={PICTURE_HEIGHT}
        color={splashBackground}
      />
      <View aria-hidden style={styles.patternFrame}>
        <Img
          imageConfig={images.diamondBgOverlay}
          style={{ width: DISPLAY_WIDTH, height, transform: [{ translateY: scrolled }] }}
        />
      </View>
      <View style={[styles.hours, { top: top + 20 }]}>
        <OpeningHours />
      </View>
      <View style={styles.diamonds}>
        {diamonds.map((diamond, index) => (
          <View
            key={diamond.id}
            style={[styles.diamond, placeOf(index), diamond.showNewLabel && styles.inFront]}
          >
            <Diamond diamond={diamond} />
          </View>
        ))}
      </View>
    </View>
  );
});

const placeOf = (index: number) => ({ left: -11 + index * 66.25, top: index % 2 ? 101.25 : 0 });

const styles = StyleSheet.create({
  hero: { width: DISPLAY_WIDTH, marginBottom: 30 },
  patternFrame: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  hours: { position: 'absolute', alignSelf: 'center', pointerEvents: 'none' },
  diamonds: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    width: 305,
    height: 284,
    // The outer tiles would lose their tips on the smallest phones.
    transform: [{ scale: Math.min(1, DISPLAY_WIDTH / 345) }],
    transformOrigin: 'bottom',
  },
  diamond: { position: 'absolute', pointerEvents: 'box-none' },
  /** The label lies over the neighbour. */
  inFront: { zIndex: 1 },
});
