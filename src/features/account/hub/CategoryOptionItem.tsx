import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { isIos } from '@/core/config/buildConfig';
import { AnimationPlayer } from '@/platform/AnimationPlayer';
import type { AnimationPlayerHandle } from '@/platform/AnimationPlayer.types';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { DomaineDisplay, Georgia } from '@/ui/theme/fonts';

import type { HubCategory } from './hubCategories';
import { isCompact } from './isCompact';

type Props = { item: HubCategory; isActive: boolean; onPress: () => void };

/** The opening part of each animation ends at this frame. */
const OPEN_FRAME = 40;

/** Plays the opening animation when the category is chosen, and the reverse when it is not. */
function useOpening(isActive: boolean, lastFrame: number) {
  const player = useRef<AnimationPlayerHandle>(null);
  const wasDrawn = useRef(false);
  useEffect(() => {
    const play = (from: number, to: number) => player.current?.play(from, to);
    const isFirst = !wasDrawn.current;
    wasDrawn.current = true;
    if (!isFirst) return isActive ? play(0, lastFrame) : play(OPEN_FRAME - 1, 0);
    if (!isActive) return;
    // At first render, show the chosen category open at once. Animate it after 500 ms.
    play(lastFrame - 1, lastFrame);
    const timer = setTimeout(() => play(OPEN_FRAME, lastFrame), 500);
    return () => clearTimeout(timer);
  }, [isActive, lastFrame]);
  return player;
}

/** Button with an animated picture for one category of the hub. */
export const CategoryOptionItem = memo(function CategoryOptionItem({
  item,
  isActive,
  onPress,
}: Props) {
  const { animation, lastFrame, color, labelId } = item;
  return (
    <ButtonWrapper role="tab" aria-selected={isActive} onPress={onPress} style={styles.button}>
      <View aria-hidden style={isIos() && isActive && [styles.raised, { shadowColor: color }]}>
        <AnimationPlayer
          ref={useOpening(isActive, lastFrame)}
          source={animation}
          style={styles.picture}
        />
      </View>
      <TextView
        center
        noPadding
        adjustsFontSizeToFit
        numberOfLines={1}
        textId={labelId}
        color={color}
        font={isActive ? active : plain}
        style={styles.label}
      />
      {isActive && <Img aria-hidden imageConfig={images.decorFleurDown} tintColor={color} />}
    </ButtonWrapper>
  );
});

const plain = { ...Georgia.normal, fontSize: 14, lineHeight: 22 };
const active = { fontFamily: DomaineDisplay.Black, fontSize: 17, lineHeight: 22 };

const PICTURE = isCompact ? 84 : 112;

const styles = StyleSheet.create({
  button: { width: PICTURE, alignItems: 'center' },
  picture: { width: PICTURE, height: PICTURE },
  raised: {
    borderRadius: PICTURE / 2,
    shadowOffset: { width: 0, height: 6 },
    shadowOpacity: 0.3,
    shadowRadius: 14,
  },
  label: { width: PICTURE },
});
