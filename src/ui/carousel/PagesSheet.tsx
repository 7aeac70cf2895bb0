import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';
import { useSpokenTitle } from '@/ui/text/useSpokenTitle';
import { colors } from '@/ui/theme/colors';

import { carouselSteps } from './carouselSteps';
import { ExpandingPaginationDots } from './ExpandingPaginationDots';
import { Pager, type PagerHandle, type PagerProps } from './Pager';

type Props<Item> = Omit<PagerProps<Item>, 'pageWidth' | 'place' | 'position' | 'style' | 'ref'> & {
  /** The name of the first page in front. Android says it when the sheet opens. */
  title?: string;
};

/** Full-screen sheet with one page per card or ticket, and dots for the position. */
export function PagesSheet<Item>({ items, startIndex = 0, title, onFront, ...pager }: Props<Item>) {
  useSpokenTitle(title);
  const { bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const position = useSharedValue(startIndex);
  const control = useRef<PagerHandle>(null);
  const [front, setFront] = useState(startIndex);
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
          {...carouselSteps({
            index: Math.min(front, items.length - 1),
            count: items.length,
            between: '/',
            onMove: (index) => control.current?.scrollTo(index),
          })}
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
