import { memo } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type Animated,
  type ImageRequireSource,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { settingsSelector } from '@/core/config/settingsSlice';
import { useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { frontpageDiamondSelector } from '@/features/home/frontPage/frontpageDiamondSlice';
import { ClippedPicture } from '@/platform/ClippedPicture';
import { getServerUrl } from '@/server/requests/serverApi';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { splashBackground } from '@/ui/theme/splashBackground';

import { Diamond } from './Diamond';
import { OpeningHours } from './OpeningHours';

const HEIGHT = 400;
const PICTURE_HEIGHT = 495;

/** An area whose lower edge is a wide arch that dips slightly at both sides. */
function drawOutline(width: number, inset: number) {
  /** Points per unit of the drawing, which is 350 units wide. */
  const scale = width / 350;
  const at = (x: number, y: number) => `${(x - 25) * scale} ${132.5 + (inset + y) * scale}`;
  return [
    `M${at(0, -450)}`,
    `L${at(0, 150)}`,
    `Q${at(25, 165)} ${at(50, 150)}`,
    `Q${at(200, 50)} ${at(350, 150)}`,
    `Q${at(375, 165)} ${at(400, 150)}`,
    `L${at(400, -450)}Z`,
  ].join('');
}

/**
 * The park's current picture, from this server or another one. Without it, a picture from the app.
 */
function useHeaderPicture() {
  const picture = useAppSelector(settingsSelector.getHomeSceneBackgroundImage);
  if (!picture) return images.homeImgFallback.image as ImageRequireSource;
  return picture.includes('http') ? picture : `${getServerUrl()}${picture}`;
}

type Props = {
  /** How far the screen is scrolled, in points. The picture moves with it, the pattern does not. */
  scrolled: Animated.Value;
};

/**
 * The header of the home tab: a picture of the park, today's opening hours and a zigzag row of
 * shortcuts.
 */
export const HomeHero = memo(function HomeHero({ scrolled }: Props) {
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const diamonds = useEqualSelector(frontpageDiamondSelector.getDiamonds);
  const height = HEIGHT + top;
  return (
    <View style={[styles.hero, { width, height }]}>
      <ClippedPicture
        source={useHeaderPicture()}
        path={drawOutline(width, top)}
        width={width}
        height={height}
        pictureHeight={PICTURE_HEIGHT}
        color={splashBackground}
      />
      <View aria-hidden style={styles.patternFrame}>
        <Img
          imageConfig={images.diamondBgOverlay}
          style={{ width, height, transform: [{ translateY: scrolled }] }}
        />
      </View>
      <View style={[styles.hours, { top: top + 20 }]}>
        <OpeningHours />
      </View>
      <View style={[styles.diamonds, rowOf(diamonds.length, width)]}>
        {diamonds.map((diamond, index) => (
          <View key={diamond.id} style={[styles.diamond, placeOf(index)]}>
            <Diamond diamond={diamond} />
          </View>
        ))}
      </View>
    </View>
  );
});

/** Between the middles of two neighbouring tiles. */
const DIAMOND_STEP = 66.25;

/** The width of a row of tiles. It shrinks if the outer tiles would be cut off. */
const rowOf = (count: number, screenWidth: number) => {
  const width = count * DIAMOND_STEP + 40;
  return { width, transform: [{ scale: Math.min(1, screenWidth / (width + 40)) }] };
};

/** The lower tiles are in front, because their labels overlap the upper tiles. */
const placeOf = (index: number) => {
  const isLower = index % 2 === 1;
  return { left: -11 + index * DIAMOND_STEP, top: isLower ? 101.25 : 0, zIndex: Number(isLower) };
};

const styles = StyleSheet.create({
  hero: { marginBottom: 30 },
  patternFrame: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  hours: { position: 'absolute', alignSelf: 'center', pointerEvents: 'none' },
  diamonds: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    height: 284,
    transformOrigin: 'bottom',
  },
  diamond: { position: 'absolute', pointerEvents: 'box-none' },
});
