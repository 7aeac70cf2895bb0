import { memo, useEffect, useMemo, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { NumberPagination } from '@/ui/carousel/NumberPagination';
import { Pager, type PagerHandle } from '@/ui/carousel/Pager';

import { CarouselHeader } from './CarouselHeader';
import { isCardCarousel, keyOfItem, type CarouselItem, type CarouselKind } from './carouselItems';
import {
  ABOVE_CARDS,
  ABOVE_TICKETS,
  PASS_OVERLAY_PASS_HEIGHT,
  PASS_OVERLAY_TICKET_HEIGHT,
} from './carouselSizes';
import { findTicketPages } from './findTicketPages';
import { needsUserAction } from './needsUserAction';
import { profileSceneSelector, ProfileSceneActions, type CarouselIndex } from './profileSceneSlice';
import { RenderedPass } from './RenderedPass';
import { stackPlace } from './stackPlace';

type PassOverlayCarouselProps = {
  items: readonly CarouselItem[];
  itemType: CarouselKind;
  itemWidth: number;
  /** Field of the slice `profileScene` that stores which item is in front. */
  indexName: CarouselIndex;
  /** The line of text above the stack. */
  detailsText?: TextId;
};

/** A stack of cards or tickets. A swipe removes the front one and shows the next. */
export const PassOverlayCarousel = memo(function PassOverlayCarousel(
  props: PassOverlayCarouselProps,
) {
  const dispatch = useAppDispatch();
  // When the user returns to the hub, every stack starts at its first item.
  useEffect(() => () => void dispatch(ProfileSceneActions.resetCarousels()), [dispatch]);
  const { items } = props;
  if (!items.length) return null;
  // Mount a changed list anew, so that a new ticket for today is in front.
  return <Stack key={items.map(keyOfItem).join('-')} {...props} />;
});

function Stack({ items, itemType, itemWidth, indexName, detailsText }: PassOverlayCarouselProps) {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) =>
    // The stored item may have been removed from the end of the list.
    Math.min(profileSceneSelector[indexName](state), items.length - 1),
  );
  const [front, setFront] = useState(stored);
  const pager = useRef<PagerHandle>(null);
  const settled = useRef(stored);
  const isCard = isCardCarousel(itemType);

  // A new order of tickets begins at the first one: used tickets have moved to the end, so the valid
  // ones could lie before the old position.
  useEffect(
    () => () => {
      if (!isCard) dispatch(ProfileSceneActions.setIndex({ name: indexName, index: 0 }));
    },
    [dispatch, indexName, isCard],
  );

  // The details page changes the stored index when the user swipes there.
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
    // The user may tap before the swipe animation ends, or tap an item behind the front one.
    pager.current?.scrollTo(index);
    keepIndex(index);
    const scene = findTicketPages(item, items, itemType);
    if (scene) dispatch(appLinkRequest(scene));
  };

  const { length } = items;
  const { width } = useWindowDimensions();
  const place = useMemo(() => {
    const left = (width - itemWidth) / 2;
    return (progress: number) => {
      'worklet';
      return stackPlace(progress, length, itemWidth, left);
    };
  }, [itemWidth, length, width]);

  return (
    <View>
      {detailsText && (
        <CarouselHeader
          textId={detailsText}
          warns={itemType !== 'pass-new' && needsUserAction(items[front])}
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
        style={[{ width }, isCard ? cardSizes : ticketSizes(items)]}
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
      <NumberPagination
        index={front}
        count={length}
        onMove={(index) => pager.current?.scrollTo(index)}
      />
    </View>
  );
}

/** In points: space above for the rotated cards, and 46 below for the upgrade button. */
const cardSizes = { height: ABOVE_CARDS + PASS_OVERLAY_PASS_HEIGHT + 46 };
const ticketSizes = (tickets: readonly CarouselItem[]) => {
  const hasButton = tickets.some((item) => 'isTicket' in item && item.showEntitlementUpgrade);
  return { height: ABOVE_TICKETS + PASS_OVERLAY_TICKET_HEIGHT + (hasButton ? 46 : 22) };
};
