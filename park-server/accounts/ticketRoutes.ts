import type { PackageReplyWire } from '../../src/features/passes/digitalPackages/digitalPackageWire';
import type { RideTicketReplyWire } from '../../src/features/passes/rideTickets/rideTicketWire';
import type { RideBasketReplyWire } from '../../src/features/shop/singleRide/rideBasketWire';
import type { ParkCall } from '../createPark';
import type { ProfileTicketWire } from '../parkRecords';
import { serverDate } from '../parkTime';
import type { Both } from '../parkTypes';
import type { Route } from '../routes';
import { basketReply } from '../shop/baskets';

import { forMembers, refuse, succeed } from './controllerAnswers';
import type { Member } from './members';
import { ticketTitle } from './profileLanguage';
import { packageParts } from './tickets';

const unknownTicket: Both = {
  da: 'Billetten findes ikke mere.',
  en: 'That ticket is no longer there.',
};

/** For requests about one of the member's tickets. */
const withTicket = (
  route: (ticket: ProfileTicketWire, call: ParkCall, member: Member) => object,
): Route =>
  forMembers((call, member) => {
    const number = call.body['VisualId'] ?? call.body['visualId'];
    const { Tickets = [] } = member.profile.PrimaryContact ?? {};
    const ticket = Tickets.find(({ VisualId }) => VisualId === number);
    return ticket ? succeed(route(ticket, call, member)) : refuse(call, unknownTicket);
  });

const toReply = (ticket: ProfileTicketWire, { language }: ParkCall): RideTicketReplyWire => ({
  Ticket: {
    Name: ticketTitle(ticket, language) ?? '',
    ProductId: ticket.ProductId ?? '',
    VisualId: ticket.VisualId,
    Plu: ticket.Plu ?? '',
    ValidDate: ticket.TicketDate,
    Status: ticket.TicketStatus ?? '',
    InitialUseDate: ticket.InitialUseDate,
  },
});

/** A ticket can be used once. Later requests get the time of the first use. */
function markUsed(ticket: ProfileTicketWire, call: ParkCall, member: Member) {
  if (ticket.InitialUseDate) return toReply(ticket, call);
  const used: ProfileTicketWire = {
    ...ticket,
    TicketStatus: 'FullyOrPartiallyUsed',
    InitialUseDate: serverDate(call.park.now()),
  };
  const contact = member.profile.PrimaryContact!;
  const Tickets = contact.Tickets?.map((one) => (one === ticket ? used : one));
  member.profile = { ...member.profile, PrimaryContact: { ...contact, Tickets } };
  return toReply(used, call);
}

const tickets = 'POST /MitVelora/MitVuruzaZivTickets';
const rideTickets = 'POST /AppShop/AppShopRideTicket';

/** Details and use of tickets, and the basket for single-ride tickets. */
export const ticketRoutes: Record<string, Route> = {
  [`${tickets}/GetTicketDetails`]: withTicket(toReply),
  [`${tickets}/GetPackageDetails`]: withTicket(
    (ticket, { language }): PackageReplyWire => ({
      Package: {
        Name: ticketTitle(ticket, language) ?? '',
        ProductId: ticket.ProductId ?? '',
        VisualId: ticket.VisualId,
        Plu: ticket.Plu ?? '',
        PackageDetails: packageParts(ticket, language),
      },
    }),
  ),
  [`${rideTickets}/MarkRideticketUsed`]: withTicket(markUsed),
  [`${rideTickets}/CreateRideTicketBasketForCheckout`]: forMembers((call, member) => {
    const { baskets } = call.park;
    const basket = baskets.open();
    const product = String(call.body['ProductId']);
    const fault = baskets.put(basket, product, Number(call.body['Quantity']));
    if (fault) return refuse(call, fault);
    const reply: RideBasketReplyWire = {
      ...basketReply(basket, call.language),
      CreditCards: member.savedCards,
    };
    return succeed(reply);
  }),
};
