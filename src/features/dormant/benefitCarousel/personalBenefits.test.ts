/*
 * Checks the order, counters and flags of the carousel cards, and that a missing profile without
 * benefits gives an empty list.
 */
import type { ZulBenefitWire } from '@/features/zul/benefits/loyaltyWire';
import { benefitOf } from '@/features/zul/benefits/testMember';

import { preprocessPersonalBenefitsForCarousel } from './personalBenefits';

const own = (Id: string, BenefitType: ZulBenefitWire['BenefitType']) =>
  benefitOf({ Id, BenefitType, BenefitStatus: 'activated' });

test('available benefits form one present, and campaigns come before personal benefits', () => {
  const waiting = ['A', 'B', 'C'].map((Id) => benefitOf({ Id }));
  const activatedBenefits = [own('P', 'personal'), own('K', 'campaign'), own('F', 'fulgo')];
  const cards = preprocessPersonalBenefitsForCarousel({ activatedBenefits }, waiting);
  // A stands in for A, B and C, so its counter is 3. F is dropped for its type, and P is both the
  // first personal card and the last card.
  expect(cards.map(({ id, promoCounter, first, last }) => [id, promoCounter, first, last])).toEqual(
    [
      ['A', 3, false, false],
      ['K', 0, false, false],
      ['P', 0, true, true],
    ],
  );
  expect(preprocessPersonalBenefitsForCarousel(undefined, [])).toEqual([]);
});
