import type { AnimationItem } from 'lottie-web';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import type { AnimationPlayerProps } from './AnimationPlayer.types';

/** Loads the program that plays animations. */
export const fetchPlayer = () => import('lottie-web/build/player/lottie_light');

export function AnimationPlayer({
  source,
  style,
  cover,
  onDrawn,
  onEnd,
  ref,
}: AnimationPlayerProps) {
  const place = useRef<View>(null);
  const player = useRef<AnimationItem>(undefined);
  /** The frames to play when the player has loaded. */
  const waiting = useRef<[from: number, to: number]>(undefined);
  const listeners = useRef({ onDrawn, onEnd });
  useEffect(() => {
    listeners.current = { onDrawn, onEnd };
  });

  useImperativeHandle(
    ref,
    () => ({
      play: (from, to) => {
        if (player.current) player.current.playSegments([from, to], true);
        else waiting.current = [from, to];
      },
    }),
    [],
  );

  useEffect(() => {
    let gone = false;
    const start = async () => {
      const { default: lottie } = await fetchPlayer();
      if (gone || !place.current) return;
      const created = lottie.loadAnimation({
        container: place.current as unknown as HTMLElement,
        renderer: 'svg',
        loop: false,
        autoplay: false,
        // A copy, because the player changes the data.
        animationData: JSON.parse(JSON.stringify(source)),
        rendererSettings: { preserveAspectRatio: cover ? 'xMidYMid slice' : 'xMidYMid meet' },
      });
      created.addEventListener('DOMLoaded', () => listeners.current.onDrawn?.());
      created.addEventListener('complete', () => listeners.current.onEnd?.());
      player.current = created;
      if (waiting.current) created.playSegments(waiting.current, true);
    };
    // If the player cannot be loaded, the view stays empty.
    start().catch(() => {});
    return () => {
      gone = true;
      player.current?.destroy();
      player.current = undefined;
    };
  }, [source, cover]);

  return <View ref={place} style={style} />;
}
