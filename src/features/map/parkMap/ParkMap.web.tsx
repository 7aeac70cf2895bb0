import { useImperativeHandle, useLayoutEffect, useRef, type CSSProperties } from 'react';

import { toPointsPerMetre, toPosition, toSpot, toZoom } from '@/features/map/map/mapPlane';
import { parkGround } from '@/features/map/map/parkGround';
import { colors } from '@/ui/theme/colors';

import { ground } from './ground.web';
import type { MapPin, MapView, ParkMapType } from './ParkMap.types';
import { handleGestures } from './parkMapGestures.web';
import { createMapLayers, type MapLayers } from './parkMapLayers.web';
import type { View } from './parkMapView.web';

const toView = ({ centre, zoom }: MapView): View => ({
  ...toSpot(centre),
  scale: toPointsPerMetre(zoom),
});

const spotOf = (position: MapPin['position']) => {
  const { right, up } = toSpot(position);
  return `${right.toFixed(2)} ${up.toFixed(2)}`;
};

export const ParkMap: ParkMapType = ({ ref, start, pins, onPinPress, visitor }) => {
  const box = useRef<HTMLDivElement>(null);
  const picture = useRef<HTMLImageElement>(null);
  const map = useRef<MapLayers>(null);
  const first = useRef(start);

  useImperativeHandle(ref, () => ({
    getView: async () => {
      const view = map.current?.getView();
      return view && { centre: toPosition(view), zoom: toZoom(view.scale) };
    },
    flyTo: (view, duration) => map.current?.glide(toView(view), duration),
  }));

  useLayoutEffect(() => {
    if (!box.current || !picture.current) return;
    const layers = createMapLayers(box.current, picture.current, toView(first.current));
    map.current = layers;
    const removeGestures = handleGestures(box.current, layers);
    // Also called with the initial size.
    const resizing = new ResizeObserver(() => {
      layers.refresh();
      layers.rest();
    });
    resizing.observe(box.current);
    return () => {
      removeGestures();
      resizing.disconnect();
      layers.stop();
    };
  }, []);
  useLayoutEffect(() => map.current?.refresh());

  return (
    <div ref={box} role="group" tabIndex={0} style={styles.box}>
      <img ref={picture} src={ground.uri} alt="" draggable={false} style={styles.ground} />
      {pins.map(({ id, position, picture: pin, label, active }) => (
        <button
          key={id}
          type="button"
          aria-label={label}
          aria-pressed={active}
          data-spot={spotOf(position)}
          onClick={() => onPinPress(id)}
          onFocus={({ currentTarget }) => {
            // Moves the map to a pin that gets focus from the keyboard.
            if (currentTarget.matches(':focus-visible')) map.current?.showSpot(toSpot(position));
          }}
          style={active ? styles.activePin : styles.pin}
        >
          <img src={(pin.image as { uri: string }).uri} alt="" style={styles.pinPicture} />
        </button>
      ))}
      {visitor && (
        <div data-testid="visitor" data-spot={spotOf(visitor)} style={styles.visitor}>
          <div style={styles.dot} />
        </div>
      )}
    </div>
  );
};

const PIN = { width: 44, height: 56 };

const topLeft: CSSProperties = { position: 'absolute', top: 0, left: 0 };

const pin: CSSProperties = {
  ...topLeft,
  ...PIN,
  marginLeft: -PIN.width / 2,
  marginTop: -PIN.height,
  padding: 0,
  border: 0,
  background: 'none',
  cursor: 'pointer',
  touchAction: 'none',
};

const styles = {
  // Prevents scrolling: the browser would scroll to a focused pin and move the map away from the
  // pins.
  box: {
    position: 'absolute',
    inset: 0,
    overflow: 'clip',
    touchAction: 'none',
    userSelect: 'none',
    // For Safari.
    WebkitUserSelect: 'none',
    outline: 'none',
    backgroundColor: parkGround.meadow,
  },
  ground: {
    ...topLeft,
    width: parkGround.width,
    aspectRatio: `${parkGround.width} / ${parkGround.height}`,
    maxWidth: 'none',
    transformOrigin: '0 0',
    // The drawing is slow to paint, so the browser should paint it once and then only move it.
    willChange: 'transform',
  },
  pin,
  activePin: { ...pin, zIndex: 1 },
  pinPicture: {
    ...PIN,
    display: 'block',
    transform: 'scale(var(--pin))',
    transformOrigin: '50% 100%',
  },
  visitor: { ...topLeft, zIndex: 1, pointerEvents: 'none' },
  dot: {
    width: 18,
    height: 18,
    margin: -12,
    border: `3px solid ${colors.identity.white}`,
    borderRadius: 12,
    backgroundColor: colors.identity.shopButtonBlue,
    boxShadow: `0 0 0 12px ${colors.toRgba(colors.identity.shopButtonBlue, 0.2)}, 0 1px 6px ${colors.context.blackTransparent}`,
  },
} satisfies Record<string, CSSProperties>;
