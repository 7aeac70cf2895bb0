import { useEffect, useRef, useState } from 'react';
import { Image as PhoneImage, type ImageRequireSource } from 'react-native';
import { ClipPath, G, Image, Path, Svg } from 'react-native-svg';

import type { ClippedPictureType } from './ClippedPicture.types';
import { retryLater } from './retryPicture';
import { secureAddress } from './secureAddress';

/** Until then, the first request may only be slow. */
const PATIENCE_MS = 10_000;

/**
 * The SVG package reports when a picture has loaded, but not when it has failed. So if nothing is
 * reported, React Native's loader, which the package uses too, loads the picture. When that succeeds,
 * the picture is drawn again, once.
 */
function useRedrawing(source: string | ImageRequireSource) {
  const [drawing, setDrawing] = useState(0);
  const stop = useRef<() => void>(undefined);
  useEffect(() => {
    if (typeof source !== 'string') return;
    let isOver = false;
    let stopWaiting: (() => void) | undefined;
    const load = async () => {
      try {
        await PhoneImage.prefetch(source);
        if (!isOver) setDrawing((count) => count + 1);
      } catch {
        if (!isOver) wait();
      }
    };
    const wait = () => {
      stopWaiting = retryLater(source, () => void load());
    };
    const timer = setTimeout(wait, PATIENCE_MS);
    stop.current = () => {
      isOver = true;
      clearTimeout(timer);
      stopWaiting?.();
    };
    return stop.current;
  }, [source]);
  return { drawing, loaded: () => stop.current?.() };
}

export const ClippedPicture: ClippedPictureType = ({
  source: wanted,
  path,
  width,
  height,
  pictureHeight,
  color,
}) => {
  const source = typeof wanted === 'string' ? secureAddress(wanted) : wanted;
  const { drawing, loaded } = useRedrawing(source);
  return (
    <Svg width={width} height={height}>
      <ClipPath id="outline">
        <Path d={path} />
      </ClipPath>
      <G clipPath="url(#outline)">
        <Path d={path} fill={color} />
        <Image
          key={drawing}
          href={source}
          width={width}
          height={pictureHeight}
          preserveAspectRatio="xMidYMid slice"
          onLoad={loaded}
        />
      </G>
    </Svg>
  );
};
