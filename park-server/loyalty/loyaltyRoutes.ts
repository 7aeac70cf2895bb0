import type { BenefitReplyWire } from '../../src/features/zul/benefits/loyaltyWire';
import { forMembers, refuse, succeed } from '../accounts/controllerAnswers';
import type { ParkCall } from '../createPark';
import type { Route } from '../routes';

import { benefitRows, type BenefitRow } from './benefitRows';
import { apiIdOf, isInPeriod, type BenefitUse } from './benefits';
import { hasZul } from './hasZul';

const texts = {
  unknown: { da: 'Fordelen findes ikke mere.', en: 'This benefit no longer exists.' },
  closed: { da: 'Fordelen er ikke åben for dig.', en: 'This benefit isn’t open to you.' },
  used: { da: 'Fordelen er allerede brugt.', en: 'This benefit has already been used.' },
};

const askedBy = ({ park, language }: ParkCall) => ({ language, now: park.now() });

type Change = (use: BenefitUse, row: BenefitRow, now: number) => BenefitUse | keyof typeof texts;

/** Changes one benefit. Answers with it and with all benefits of the member. */
const change = (decide: Change): Route =>
  forMembers((call, member) => {
    const { park, body } = call;
    const row = benefitRows.find((candidate) => apiIdOf(candidate) === body['ApiId']);
    if (!row || !hasZul(member, park.now())) return refuse(call, texts.unknown);
    const { Id } = member.profile;
    const asked = askedBy(call);
    const next = decide(park.loyalty.stateOf(Id, row, asked.now), row, asked.now);
    if (typeof next === 'string') return refuse(call, texts[next]);
    park.loyalty.change(Id, row, next);
    const reply: BenefitReplyWire = {
      UpdatedProfile: park.loyalty.read(Id, asked),
      UpdatedBenefit: park.loyalty.readOne(Id, row, asked),
    };
    return succeed(reply);
  });

/** Later requests are not repeated ones, but another try to use the benefit. */
const REPEATED_WITHIN_MS = 60_000;

const controller = 'POST /AppShop/AppZulBenefit';

export const loyaltyRoutes: Record<string, Route> = {
  [`${controller}/GetLoyaltyData`]: forMembers((call, member) => {
    const asked = askedBy(call);
    const { loyalty } = call.park;
    return succeed(hasZul(member, asked.now) ? loyalty.read(member.profile.Id, asked) : {});
  }),
  // A repeated request gets the same answer, because the first one may have been lost.
  [`${controller}/ActivateBenefitByApiId`]: change((use, row, now) => {
    if (use.status === 'restricted' || !isInPeriod(row, now)) return 'closed';
    if (use.status === 'usedfully') return 'used';
    return use.status === 'available' ? { status: 'activated' } : use;
  }),
  [`${controller}/MarkAsUsedByApiId`]: change((use, { uses }, usedAt) => {
    if (use.status === 'available' || use.status === 'restricted') return 'closed';
    if (use.status === 'usedfully') {
      return usedAt - (use.usedAt ?? 0) < REPEATED_WITHIN_MS ? use : 'used';
    }
    const times = (use.times ?? 0) + 1;
    if (uses === 'unlimited') return { status: 'activated', times, usedAt };
    return { status: times < uses ? 'usedpartially' : 'usedfully', times, usedAt };
  }),
};
