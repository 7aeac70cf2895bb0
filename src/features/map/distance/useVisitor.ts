import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';

import { useAppDispatch } from '@/core/store/hooks';
import { setShowAlphabetOrDistance } from '@/features/map/map/categoryToShowSlice';
import { getCurrentLocationOfUser, placeInPark } from '@/features/park/area/parkLocation';
import { appStateService } from '@/platform/appStateService';
import { position } from '@/platform/position';
import type { Position } from '@/platform/position.types';

import { useDistances } from './useDistances';

/** Updates distances at most every 15 s, because all lists are drawn again each time. */
const DISTANCE_INTERVAL_MS = 15_000;
/**
 * Hides the distances this long after the visitor has left the park. At the fence, some positions are
 * inside and some outside.
 */
const LEAVE_AFTER_MS = 15_000;
const FOREGROUND = 'visitorOnMap';

/**
 * Follows the visitor's position while the map is in front, also when entering or leaving the park.
 * Returns null for a visitor who is outside the park or does not share the position.
 *
 * The map of a single page can be open above the home tab's map. Only the one in front updates the
 * distances, because they would replace each other's without end.
 */
export function useVisitor(): Position | null {
  const dispatch = useAppDispatch();
  const [visitor, setVisitor] = useState<Position | null>(null);
  const [measuredFrom, setMeasuredFrom] = useState<Position | null>();
  const last = useRef<{ time: number; inside: boolean }>(undefined);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);

  const show = useCallback(
    (userPosition: Position | null) => {
      setVisitor(userPosition);
      const inside = Boolean(userPosition);
      dispatch(setShowAlphabetOrDistance(inside));
      const now = Date.now();
      const before = last.current;
      if (inside === before?.inside && now - before.time < DISTANCE_INTERVAL_MS) return;
      last.current = { time: now, inside };
      setMeasuredFrom(userPosition);
    },
    [dispatch],
  );

  const cancelLeaving = () => {
    clearTimeout(leaving.current);
    leaving.current = undefined;
  };

  const updatePosition = useCallback(
    (seen: Position | null) => {
      const { userPosition } = placeInPark(seen);
      if (!userPosition && last.current?.inside) {
        leaving.current ??= setTimeout(() => show(null), LEAVE_AFTER_MS);
        return;
      }
      cancelLeaving();
      show(userPosition);
    },
    [show],
  );

  useFocusEffect(
    useCallback(() => {
      let stop: (() => void) | undefined;
      let isShown = true;
      const watch = () => {
        stop?.();
        stop = position.watch(updatePosition);
      };
      const start = async () => {
        const first = await getCurrentLocationOfUser();
        if (!isShown) return;
        updatePosition(first);
        if (first) watch();
      };
      // If the phone cannot find its position now, the next visit to the map tries again.
      start().catch(() => undefined);
      // The visitor may have allowed it in the phone's settings.
      appStateService.addToForegroundListener(FOREGROUND, watch);
      return () => {
        isShown = false;
        stop?.();
        appStateService.removeFromForegroundListener(FOREGROUND);
        cancelLeaving();
        last.current = undefined;
        setMeasuredFrom(undefined);
      };
    }, [updatePosition]),
  );

  useDistances(measuredFrom);
  return visitor;
}
