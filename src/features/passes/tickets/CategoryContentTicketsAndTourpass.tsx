import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { useGetText } from '@/core/language/useGetText';
import { useAppSelector } from '@/core/store/hooks';
import type { HubContentProps } from '@/features/account/hub/hubContent';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import { PASS_OVERLAY_TICKET_WIDTH } from '@/features/passes/carousel/carouselSizes';
import { PassOverlayCarousel } from '@/features/passes/carousel/PassOverlayCarousel';
import { useSectionJump } from '@/features/passes/carousel/useSectionJump';
import { useStackArea } from '@/features/passes/carousel/useStackArea';
import { useAwaitedAccount } from '@/features/passes/onTheirWay/awaitedAccount';
import { MoreOnItsWay, PurchaseOnItsWay } from '@/features/passes/onTheirWay/PurchaseOnItsWay';
import {
  useIsPurchaseOnItsWay,
  useIsTicketPaymentOpen,
} from '@/features/passes/onTheirWay/purchasesOnTheirWay';
import { PillSwitch } from '@/ui/controls/PillSwitch';

import { NoTickets } from './NoTickets';
import { ticketGroups } from './ticketGroups';

const noTickets: ProfileTicket[] = [];
const sections = ticketGroups.map(({ section }) => section);

/** The ticket groups in which the member has tickets, with these tickets. */
function useHeldGroups() {
  const tickets = useAppSelector(mitVeloraSelector.tickets) ?? noTickets;
  return useMemo(
    () =>
      ticketGroups
        .map((group) => ({
          ...group,
          items: tickets
            .filter(({ displayGroup }) => displayGroup === group.displayGroup)
            .map((ticket) => ({ ...ticket, isTicket: true as const })),
        }))
        .filter(({ items }) => items.length > 0),
    [tickets],
  );
}

/** When what was bought arrives while the page is open, calls `show` with the position of its group. */
function useArrival(
  groups: ReturnType<typeof useHeldGroups>,
  isOnItsWay: boolean,
  show: (position: number) => void,
) {
  const [last, setLast] = useState({ groups, isOnItsWay });
  if (last.groups === groups && last.isOnItsWay === isOnItsWay) return;
  setLast({ groups, isOnItsWay });
  const known = new Set(last.groups.flatMap(({ items }) => items.map(({ visualId }) => visualId)));
  const arrived = groups.findIndex(({ items }) =>
    items.some(({ visualId }) => !known.has(visualId)),
  );
  if (last.isOnItsWay && arrived >= 0) show(arrived);
}

/** The member's tickets, one stack per group. */
export function CategoryContentTicketsAndTourpass(props: HubContentProps) {
  const getText = useGetText();
  const groups = useHeldGroups();
  const isOnItsWay = useIsPurchaseOnItsWay('tickets');
  const isPaymentOpen = useIsTicketPaymentOpen();
  // People share accounts: the tickets may have been bought on another phone, a moment ago.
  useAwaitedAccount(!isOnItsWay);
  const stackArea = useStackArea();
  const [position, setPosition] = useState(0);
  // A link waits until the tickets are loaded. If its group is empty, show the first group.
  useSectionJump(props, groups.length ? sections : [], (wanted) => {
    const found = groups.findIndex(({ section }) => section === wanted);
    setPosition(Math.max(found, 0));
  });

  useArrival(groups, isOnItsWay, setPosition);

  const shown = groups[position] ?? groups[0];
  if (!shown && isOnItsWay) return <PurchaseOnItsWay />;
  if (!shown) return isPaymentOpen ? <PurchaseOnItsWay isPaymentOpen /> : <NoTickets />;
  if (!groups[position]) setPosition(0);
  return (
    <View style={styles.below}>
      <PillSwitch
        options={groups.map(({ labelId }, value) => ({
          value,
          label: getText(labelId).toUpperCase(),
        }))}
        value={groups.indexOf(shown)}
        onChange={setPosition}
      />
      {isOnItsWay && <MoreOnItsWay />}
      <Animated.View key={shown.section} entering={FadeIn.duration(500)} style={stackArea}>
        <PassOverlayCarousel
          items={shown.items}
          itemType={shown.itemType}
          itemWidth={PASS_OVERLAY_TICKET_WIDTH}
          indexName={shown.indexName}
          detailsText={'detailsText' in shown ? shown.detailsText : undefined}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ below: { paddingTop: 24 } });
