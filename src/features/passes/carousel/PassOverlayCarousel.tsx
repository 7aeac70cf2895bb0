import { memo, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import {
  profileSceneSelector,
  ProfileSceneActions,
  type CarouselIndex,
} from '@/features/passes/hub/profileSceneSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { CarouselHeader } from './CarouselHeader';
import { isCardCarousel, keyOfItem, type CarouselItem, type CarouselKind } from './carouselItems';
import {
  ABOVE_CARDS,
  ABOVE_TICKETS,
  PASS_OVERLAY_PASS_HEIGHT,
  PASS_OVERLAY_TICKET_HEIGHT,
} from './carouselSizes';
import { findTicketPages } from './findTicketPages';
import { lacksSomething } from './lacksSomething';
import { NumberPagination } from './NumberPagination';
import { Pager, type PagerHandle } from './Pager';
import { RenderedPass } from './RenderedPass';
import { stackPlace } from './stackPlace';

export type PassOverlayCarouselProps = {
  items: readonly CarouselItem[];
  itemType: CarouselKind;
  itemWidth: number;
  /** Where the slice `profileScene` keeps which item is in front. */
  indexName: CarouselIndex;
  /** One line above the stack. */
  detailsText?: TextId;
};

/** A stack of cards or tickets: a swipe sends the front one away, and the next comes up. */
export const PassOverlayCarousel = memo(function PassOverlayCarousel(
  props: PassOverlayCarouselProps,
) {
  const dispatch = useAppDispatch();
  // Whoever comes back finds every stack at its start.
  useEffect(() => () => void dispatch(ProfileSceneActions.resetCarousels()), [dispatch]);
  const { items } = props;
  if (!items.length) return null;
  // A pager cannot follow a card that comes, goes or moves: it starts anew where it stood.
  return <Stack key={items.map(keyOfItem).join('-')} {...props} />;
});

function Stack({ items, itemType, itemWidth, indexName, detailsText }: PassOverlayCarouselProps) {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) =>
    // A place beyond the end is that of an item that has gone.
    Math.min(profileSceneSelector[indexName](state), items.length - 1),
  );
  const [front, setFront] = useState(stored);
  const pager = useRef<PagerHandle>(null);
  const settled = useRef(stored);

  // The pages of a card or a ticket tell which one was seen last.
  useEffect(() => {
    if (stored === settled.current) return;
    settled.current = stored;
    pager.current?.scrollTo(stored);
  }, [stored]);

  const keepIndex = (index: number) => {
    settled.current = index;
    dispatch(ProfileSceneActions.setIndex({ name: indexName, index }));
  };
  const open = (item: CarouselItem, index: number) => {
    // Who is quick taps before the stack has come to rest.
    keepIndex(index);
    const scene = findTicketPages(item, items, itemType);
    if (scene) dispatch(appLinkRequest(scene));
  };

  const { length } = items;
  const place = useMemo(() => {
    const left = (DISPLAY_WIDTH - itemWidth) / 2;
    return (progress: number) => {
      'worklet';
      return stackPlace(progress, length, itemWidth, left);
    };
  }, [itemWidth, length]);

  const isCard = isCardCarousel(itemType);
  return (
    <View>
      {detailsText && (
        <CarouselHeader
          textId={detailsText}
          warns={itemType !== 'pass-new' && lacksSomething(items[front])}
        />
      )}
      <Pager
        ref={pager}
        items={items}
        keyOf={keyOfItem}
        pageWidth={itemWidth}
        startIndex={front}
        place={place}
        onFront={setFront}
        onSettle={keepIndex}
        style={[styles.pager, isCard ? cardSizes : ticketSizes(items)]}
        renderItem={(item, index, progress) => (
          <RenderedPass
            item={item}
            isCard={isCard}
            index={index}
            itemWidth={itemWidth}
            progress={progress}
            onPress={() => open(item, index)}
          />
        )}
      />
      <NumberPagination index={front} count={length} />
    </View>
  );
}

/** The rows above and below leave room for the corners of the fan and for a card's button. */
const cardSizes = { height: ABOVE_CARDS + PASS_OVERLAY_PASS_HEIGHT + 46 };
const ticketSizes = (tickets: readonly CarouselItem[]) => {
  const hasButton = tickets.some((item) => 'isTicket' in item && item.showEntitlementUpgrade);
  return { height: ABOVE_TICKETS + PASS_OVERLAY_TICKET_HEIGHT + (hasButton ? 46 : 22) };
};

const styles = StyleSheet.create({ pager: { width: DISPLAY_WIDTH } });
