import { clone } from '@/core/storage/clone';

import { assembleProfile, type ProfileTicket } from './assembleProfile';
import { prepareProfileForReducer } from './prepareProfileForReducer';
import type { ProfileWire } from './profileWire';
import { sortTickets } from './sortTickets';

const wire: ProfileWire = {
  Id: 'p1',
  HasRequiredProfileData: null,
  PrimaryContact: {
    Id: 'c1',
    FirstName: 'Ida',
    LastName: 'Holm',
    Email: 'ida@velora.test',
    BirthDateValuesValues: { Year: 1988, Month: 3, Day: 1 },
    Passes: [
      {
        VisualId: '1',
        ContactId: 'c1',
        Email: 'old@velora.test',
        ValidUntil: '/Date(1766426400000+0100)/',
      },
      { VisualId: '2', ContactId: 'c1', ValidUntil: 'soon', isOldPassType: true },
    ],
  },
  Contacts: [
    {
      Id: 'c2',
      FirstName: 'Bo',
      Passes: [
        { VisualId: '3', ContactId: 'c2', MembershipDetails: { AgeLimits: { Maximum: 15 } } },
      ],
      Tickets: [{ VisualId: '4', TicketDate: '/Date(5)/' }],
    },
  ],
  AddedPasses: [{ VisualId: '5', FirstName: 'Else', LastName: 'Lund', Email: 'else@velora.test' }],
};

test('cards are sorted by contact and get the name and address of their holder', () => {
  const stored = assembleProfile(wire);
  const untouched = clone(stored);
  const profile = prepareProfileForReducer(stored);

  expect(profile.passes).toMatchObject([
    { visualId: '1', name: 'Ida Holm', email: 'ida@velora.test', isMyPass: true, isOwn: true },
    { visualId: '2', name: 'Ida Holm', isMyPass: true, isOldPassType: true, details: {} },
    { visualId: '3', name: 'Bo', email: '', isMyPass: false },
    { visualId: '5', name: 'Else Lund', email: 'else@velora.test', isMyPass: false, isOwn: false },
  ]);
  expect(profile.passes.map(({ validUntil }) => validUntil)).toEqual([1766426400000]);
  expect(profile.passes[2]?.details.ageLimits).toEqual({ minimum: 0, maximum: 15 });
  expect(profile.tickets).toMatchObject([{ visualId: '4', validFor: 5 }]);
  expect(profile.contacts).toMatchObject([
    { id: 'c1', passIds: ['1', '2'], birthday: { year: 1988, month: 3, date: 1 } },
    { id: 'c2', passIds: ['3'], ticketIds: ['4'], birthday: null },
  ]);
  expect(profile.primaryContact).toBe(profile.contacts[0]);

  // The stored profile does not change; each start adds the derived fields again.
  expect(stored).toEqual(untouched);
  expect(prepareProfileForReducer(profile)).toEqual(profile);
});

test('a member who is listed among the contacts too has each card and ticket once', () => {
  // Some systems send ids as numbers.
  const member = { ...wire.PrimaryContact, Id: 12 as never, Tickets: [{ VisualId: '6' }] };
  const Contacts = [...(wire.Contacts ?? []), member];
  const profile = assembleProfile({ ...wire, PrimaryContact: member, Contacts });
  expect(profile.contacts.map(({ id }) => id)).toEqual(['12', 'c2']);
  expect(profile.passes.map(({ visualId }) => visualId)).toEqual(['1', '2', '3', '5']);
  expect(profile.tickets.map(({ visualId }) => visualId)).toEqual(['6', '4']);
  expect(prepareProfileForReducer(profile).primaryContact?.firstName).toBe('Ida');
});

test('missing fields are empty, and a missing flag for required data counts as complete', () => {
  const profile = prepareProfileForReducer(assembleProfile({ Id: 'p1' }));
  expect(profile).toMatchObject({ hasRequiredData: true, hasZul: false, primaryContact: null });
  expect(Object.values(profile).filter(Array.isArray).flat()).toEqual([]);
  expect(assembleProfile(wire).hasRequiredData).toBe(false);
  expect(assembleProfile({ HasRequiredProfileData: 'true' as never }).hasRequiredData).toBe(true);
});

test('tickets are sorted by use, date and last digits', () => {
  const ticket = (
    visualId: string,
    ticketStatus: string,
    validFor?: number,
    displayGroup?: string,
  ) => ({ visualId, ticketStatus, validFor, displayGroup }) as ProfileTicket;
  const today = Date.now();
  const inOrder = [
    ticket('A1', 'Unused', 5),
    ticket('A2', 'Unused', 6),
    ticket('110009', 'Unused', today, 'EntranceTicket'),
    // Its holder may leave the park and come back.
    ticket('110001', 'FullyOrPartiallyUsed', today, 'EntranceTicket'),
    ticket('110005', 'Unused', today + 1),
    ticket('990007', 'Unused'),
    ticket('110042', 'Unused'),
    ticket('A4', 'NotReady', 9),
    ticket('A3', 'FullyOrPartiallyUsed', 1),
  ];
  expect([...inOrder].reverse().sort(sortTickets)).toEqual(inOrder);
});
