import { persistentStorage } from '@/core/storage/persistentStorage';

import { assembleRegisteredPasses, type RegisteredPass } from './assembleRegisteredPasses';
import { toCommonPass } from './commonPass';

const known: RegisteredPass = {
  isMitVelora: false,
  visualId: '1',
  firstName: 'Karen',
  isCardRead: true,
  isDeleted: true,
  token: 'old token',
  kind: 'VC',
};

test('refreshing the phone’s cards keeps unread cards unchanged and marks missing ones as deleted', () => {
  const answer = [
    { VisualId: '2', IsCardRead: true, PassKind: 'GC', ValidUntil: '/Date(5)/' },
    { VisualId: '1', IsCardRead: false, FirstName: '' },
  ];
  const missing = { ...known, visualId: '3', isDeleted: false };
  expect(assembleRegisteredPasses(answer, [missing, known], true, true)).toEqual([
    expect.objectContaining({ visualId: '2', kind: 'GC', validUntil: 5, isDeleted: false }),
    known,
    { ...missing, isDeleted: true },
  ]);
  // A newly registered card gets the server's data. Missing fields keep their saved values.
  expect(assembleRegisteredPasses(answer.slice(1), [missing, known], false, false)).toEqual([
    expect.objectContaining({ token: 'old token', kind: 'VC', isDeleted: false }),
    missing,
  ]);
});

test('special characters in a card’s token are escaped in the address of its barcode', () => {
  persistentStorage.deviceId.set('phone 1');
  const { imageUrl } = toCommonPass.fromPhone({ ...known, token: 'a&deviceId=b#c' });
  const { searchParams, pathname } = new URL(imageUrl!, 'http://park');
  expect(pathname).toBe('/layouts/app/barcode.ashx');
  expect(Object.fromEntries(searchParams)).toEqual({
    token: 'a&deviceId=b#c',
    deviceId: 'phone 1',
  });
});
