import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';

import { useAppDispatch } from '@/core/store/hooks';
import { setShowAlphabetOrDistance } from '@/features/map/places/categoryToShowSlice';
import { position } from '@/platform/position';
import type { Position } from '@/platform/position.types';

import { getCurrentLocationOfUser, placeInPark } from './parkLocation';
import { useDistances } from './useDistances';

/** Distances change that often at most; all lists are drawn anew for them. */
const PAUSE = 15_000;

/**
 * Follows the visitor while the map is in front, also from the gate into the park and out again.
 * Gives the place in the park, and nothing for a visitor who is elsewhere or does not want to tell.
 */
export function useVisitor(): Position | null {
  const dispatch = useAppDispatch();
  const [visitor, setVisitor] = useState<Position | null>(null);
  const [measuredFrom, setMeasuredFrom] = useState<Position | null>();
  const last = useRef({ time: 0, inside: false });

  const see = useCallback((seen: Position | null) => {
    const { userPosition } = placeInPark(seen);
    setVisitor(userPosition);
    const inside = Boolean(userPosition);
    const now = Date.now();
    if (inside === last.current.inside && now - last.current.time < PAUSE) return;
    last.current = { time: now, inside };
    setMeasuredFrom(userPosition);
  }, []);

  useFocusEffect(
    useCallback(() => {
      let stop: (() => void) | undefined;
      let isShown = true;
      const start = async () => {
        const first = await getCurrentLocationOfUser();
        if (!isShown) return;
        see(first);
        if (first) stop = position.watch(see);
      };
      // A phone that does not find itself now may do so at the next visit.
      start().catch(() => undefined);
      return () => {
        isShown = false;
        stop?.();
      };
    }, [see]),
  );

  const isInside = Boolean(visitor);
  useEffect(() => {
    dispatch(setShowAlphabetOrDistance(isInside));
  }, [dispatch, isInside]);
  useDistances(measuredFrom);
  return visitor;
}
