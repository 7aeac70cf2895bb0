import type { PackagePartWire } from '../../src/features/passes/digitalPackages/digitalPackageWire';
import { contentId } from '../content/contentId';
import type { ProfileTicketWire } from '../parkRecords';
import { serverDay } from '../parkTime';
import type { Both, Language } from '../parkTypes';
import { productRows } from '../shop/productRows';

/** The fields that mark a ticket as a package. */
const PACKAGE = { DisplayGroup: 'PackageEntranceTourPass', TicketType: 'Package' };

type Ticket = Partial<ProfileTicketWire> & { VisualId: string; product: string };

const ticket = ({ product, ...others }: Ticket): ProfileTicketWire => {
  const row = productRows.find(({ name }) => name === product)!;
  return {
    DisplayGroup: 'EntranceTicket',
    Plu: row.plu,
    ProductId: contentId(row.name),
    Title: row.title.da,
    TicketStatus: 'Unused',
    BarcodeUrl: `/media/barcodes/${others.VisualId}.png`,
    ...others,
  };
};

const ride = { DisplayGroup: 'SingleRideTicket' };

/** One ticket for each state that a ticket can be in. */
export function ticketsOfSigne(now: number): ProfileTicketWire[] {
  const day = (days: number, hour?: number) => serverDay(now, days, hour);
  const tickets = [
    ticket({ VisualId: '300700001338', product: 'day-child', TicketDate: day(0) }),
    // Scanned at the gate. It has no time of use, so that the app keeps the code for coming back. Its
    // number is lower than that of the unused ticket for today, which must still be in front.
    ticket({
      VisualId: '300700001002',
      product: 'day-adult',
      TicketDate: day(0),
      TicketStatus: 'FullyOrPartiallyUsed',
    }),
    ticket({ VisualId: '300700001117', product: 'day-adult', TicketDate: day(2) }),
    ticket({ VisualId: '300700001445', product: 'day-adult', TicketDate: day(30) }),
    ticket({
      VisualId: '300700001224',
      product: 'evening-adult',
      TicketDate: day(-1),
      TicketStatus: 'FullyOrPartiallyUsed',
      InitialUseDate: day(-1, 19),
    }),
    ticket({ VisualId: '300700002115', product: 'ticket-night-falcon', ...ride }),
    ticket({ VisualId: '300700002226', product: 'ticket-swan-boats', ...ride }),
    ticket({
      VisualId: '300700002337',
      product: 'ticket-swan-boats',
      TicketStatus: 'FullyOrPartiallyUsed',
      ...ride,
    }),
    ticket({
      VisualId: '300700003113',
      product: 'tour-pass',
      DisplayGroup: 'TourPass',
      AppliedEntitlements: ['2102'],
      ShowEntitlementUpgrade: true,
    }),
    ticket({ VisualId: '300700004111', product: 'all-in-adult', TicketDate: day(0), ...PACKAGE }),
    ticket({ VisualId: '300700004222', product: 'all-in-child', TicketDate: day(0), ...PACKAGE }),
  ];
  return tickets.map((one) => ({ ...one, CreatedTime: day(-3) }));
}

type Part = { icon: string; name: Both; status: string };

const parts: readonly Part[] = [
  { icon: 'ticket', name: { da: 'Entré', en: 'Entry' }, status: 'FullyOrPartiallyUsed' },
  { icon: 'varira', name: { da: 'Turpas', en: 'Ride pass' }, status: 'Unused' },
  {
    icon: 'food',
    name: { da: 'Kakao og vaffel', en: 'Hot chocolate and a waffle' },
    status: 'Unused',
  },
  { icon: 'ridephoto', name: { da: 'Turfoto', en: 'Ride photo' }, status: 'NotReady' },
];

/** The numbers of bought tickets begin differently. */
const SIGNES_NUMBERS = '30070000';

/** The parts of a package, all unused in a new one. Children get no ride photo. */
export const packageParts = ({ Plu = '', VisualId }: ProfileTicketWire, language: Language) =>
  parts.slice(0, Plu === '1012' ? 3 : 4).map(
    ({ icon, name, status }, index): PackagePartWire => ({
      Name: name[language],
      UsageIcon: icon,
      ProductId: contentId(`part-${icon}`),
      Plu: `${Plu}${index}`,
      Status: VisualId.startsWith(SIGNES_NUMBERS) ? status : 'Unused',
    }),
  );
