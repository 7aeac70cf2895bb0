import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useOccupied } from '@/core/interruptions/useOccupied';
import { stepByReader } from '@/platform/keyControls';
import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';
import { colors } from '@/ui/theme/colors';

import { ExpandingPaginationDots } from './ExpandingPaginationDots';
import { Pager, type PagerHandle, type PagerProps } from './Pager';

type Props<Item> = Omit<PagerProps<Item>, 'pageWidth' | 'place' | 'position' | 'style' | 'ref'>;

/** Full-screen sheet with one page per card or ticket, and dots for the position. */
export function PagesSheet<Item>({ items, startIndex = 0, onFront, ...pager }: Props<Item>) {
  useOccupied('code');
  const { bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const position = useSharedValue(startIndex);
  const control = useRef<PagerHandle>(null);
  const [front, setFront] = useState(startIndex);
  const move = (step: number) =>
    control.current?.scrollTo(Math.min(Math.max(front + step, 0), items.length - 1));
  return (
    <MitVeloraModal fullScreen>
      <Pager
        {...pager}
        ref={control}
        items={items}
        startIndex={startIndex}
        pageWidth={width}
        position={position}
        onFront={(index) => {
          setFront(index);
          onFront?.(index);
        }}
        style={styles.pager}
      />
      {items.length > 1 && !pager.isLocked && (
        <View
          {...stepByReader(`${Math.min(front + 1, items.length)} / ${items.length}`, move)}
          style={[styles.dots, { bottom: bottom + 10 }]}
        >
          <ExpandingPaginationDots itemsLength={items.length} progress={position} />
        </View>
      )}
    </MitVeloraModal>
  );
}

const styles = StyleSheet.create({
  pager: { flex: 1, width: '100%' },
  /** Keeps the dots visible over the scrolling page. */
  dots: {
    position: 'absolute',
    alignSelf: 'center',
    padding: 7,
    borderRadius: 10,
    backgroundColor: colors.toRgba(colors.identity.ivoryLight, 0.9),
    pointerEvents: 'none',
  },
});
