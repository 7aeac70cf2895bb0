import type {
  BenefitCategoryWire,
  LoyaltyDataWire,
  ZulBenefitWire,
} from '../../src/features/zul/benefits/loyaltyWire';
import { memberId } from '../accounts/members';
import { contentId } from '../content/contentId';
import type { Asked } from '../content/dataLists';
import { pictureAddress } from '../content/page';
import { parkDay, parkTime, serverDate } from '../parkTime';
import type { Both } from '../parkTypes';
import { dayText } from '../wording';

import { benefitRows, categories, type BenefitRow } from './benefitRows';

/** How far a member has used a benefit. */
export type BenefitUse = {
  status: NonNullable<ZulBenefitWire['BenefitStatus']>;
  /** How often it was used. */
  times?: number;
  /** The last time, in epoch milliseconds. */
  usedAt?: number;
};

const DAY = 86_400_000;

/** The start and end of a benefit. The end is not part of the period. */
function getPeriod({ on }: BenefitRow, now: number): [number, number] {
  if ('days' in on)
    return [on.days[0], on.days[1]].map((day) => parkTime(parkDay(now, day))) as [number, number];
  const { year, month } = parkDay(now);
  const first = (later: number) => parkTime({ year, month: month + on.month + later, day: 1 });
  return [first(0), first(1)];
}

export function isInPeriod(row: BenefitRow, now: number) {
  const [from, to] = getPeriod(row, now);
  return from <= now && now < to;
}

const VISITS_TO_NEXT_LEVEL = 2;
const nextLevel: Both = {
  da: `Om ${VISITS_TO_NEXT_LEVEL} besøg`,
  en: `After ${VISITS_TO_NEXT_LEVEL} more visits`,
};

/** Says when the member can use the benefit. */
function periodText(row: BenefitRow, { language, now }: Asked) {
  if (row.list === 'nextLevel') return nextLevel[language];
  const [from, to] = getPeriod(row, now);
  const isAhead = now < from;
  const day = dayText(isAhead ? from : to - 1, language);
  return isAhead
    ? { da: `Fra ${day}`, en: `From ${day}` }[language]
    : { da: `Til og med ${day}`, en: `Until ${day}` }[language];
}

const forGood: Both = { da: 'Så længe du har Zul', en: 'For as long as you have Zul' };

const usageTexts = {
  oneoff: { da: 'Kan bruges én gang', en: 'Can be used once' },
  unlimited: { da: 'Kan bruges igen og igen', en: 'Can be used again and again' },
  undefined: { da: '{left} ud af {all} tilbage', en: '{left} of {all} left' },
} satisfies Record<string, Both>;

/** The app knows no number of uses, so a text tells how many are left. */
function usageOf(
  { uses }: BenefitRow,
  { language }: Asked,
  { times = 0 }: Partial<BenefitUse> = {},
) {
  const usage = uses === 1 ? 'oneoff' : uses === 'unlimited' ? uses : 'undefined';
  const text = usageTexts[usage][language]
    .replace('{left}', String(Number(uses) - times))
    .replace('{all}', String(uses));
  return { UsageTypeText: usage, UsagesText: text } as const;
}

const types = {
  fulgo: 'fulgo',
  personal: 'personal',
  campaign: 'campaign',
  nextLevel: 'personal',
} as const;

const category = (name: BenefitRow['category'], { language }: Asked): BenefitCategoryWire => ({
  Id: contentId(`benefit-category-${name}-${language}`),
  Language: language,
  CategoryId: contentId(`benefit-category-${name}`),
  CategoryLabel: categories[name][language],
  CategoryIcon: '',
  CategoryIconWeb: '',
});

/** A code of twelve digits, always the same for the same benefit. */
const codeOf = (name: string) =>
  contentId(name)
    .replace(/[^0-9A-F]/g, '')
    .slice(0, 12)
    .replace(/[A-F]/g, (digit) => String(parseInt(digit, 16) - 10));

/** The id of a benefit in the loyalty requests. */
export const apiIdOf = ({ name }: BenefitRow) => `benefit-${name}`;

function toWire(row: BenefitRow, asked: Asked, use?: BenefitUse): ZulBenefitWire {
  const { language, now } = asked;
  const [from, to] = getPeriod(row, now);
  const own = category(row.category, asked);
  const isOwned = use && use.status !== 'available' && use.status !== 'restricted';
  const isForGood = isOwned && row.uses === 'unlimited' && row.list === 'personal';
  return {
    Id: contentId(apiIdOf(row)),
    BenefitId: contentId(`content-${apiIdOf(row)}`),
    ApiId: apiIdOf(row),
    BenefitStatus: use?.status ?? 'available',
    Title: row.title[language],
    Subtitle: row.subtitle[language],
    Image: pictureAddress(row.picture),
    CategoryId: own.CategoryId,
    CategoryLabel: own.CategoryLabel,
    CategoryIcon: own.CategoryIcon,
    Categories: [own],
    Description: row.text[language],
    TimeoutText: isForGood ? forGood[language] : periodText(row, asked),
    ...usageOf(row, asked, use),
    // The code is made when the member activates the benefit.
    VoucherId: isOwned ? (row.code ?? codeOf(apiIdOf(row))) : '',
    BenefitVoucherType: row.voucher,
    BenefitType: types[row.list],
    NotAvailableLabel: row.locked?.[language] ?? '',
    BenefitPassNeeded: row.isGold ? 'gold' : 'undefined',
    SortOrder: benefitRows.indexOf(row) * 10,
    VoucherIssuerText: 'fixed',
    NeedsSlotsText: row.list === 'personal' ? 'needsaslot' : '',
    LocationHint: row.place?.title[language] ?? '',
    LocationText: row.place?.title[language] ?? '',
    LinkedLocationId: row.place ? contentId(row.place.name) : '',
    Theme: row.isGold ? 'gold' : '',
    BenefitFeatures: row.features?.map(({ headline, title, tagline, picture }) => ({
      Headline: headline,
      Subheadline: title[language],
      Tagline: tagline?.[language] ?? '',
      Image: pictureAddress(picture),
    })),
    LabelOverrides: row.activate && { LabelOverrideActivateBenefit: row.activate[language] },
    ...(!isForGood && { DateFrom: serverDate(from), DateTo: serverDate(to) }),
    DateUsed: use?.usedAt ? serverDate(use.usedAt) : undefined,
  };
}

/** The benefits for visitors who are not in the programme. */
export const masterBenefits = (asked: Asked): ZulBenefitWire[] =>
  benefitRows.filter(({ list }) => list !== 'nextLevel').map((row) => toWire(row, asked));

const viggo = memberId('viggo@velora.test');

/** Viggo has used some benefits before. Whoever joins later has used none. */
function firstUse(member: string, { status }: BenefitRow, now: number): BenefitUse {
  if (status !== 'usedfully') return { status: status ?? 'available' };
  return member === viggo ? { status, usedAt: now - 3 * DAY } : { status: 'available' };
}

/** The member has activated the benefit and can still use it. */
const isActive = ({ BenefitStatus }: ZulBenefitWire) =>
  BenefitStatus === 'activated' || BenefitStatus === 'usedpartially';

const SLOTS = 5;

/** How each member has used the benefits of one park. */
export function createLoyalty() {
  const members = new Map<string, Map<string, BenefitUse>>();

  const stateOf = (member: string, row: BenefitRow, now: number) =>
    members.get(member)?.get(row.name) ?? firstUse(member, row, now);

  return {
    stateOf,
    change(member: string, { name }: BenefitRow, use: BenefitUse) {
      const own = members.get(member) ?? new Map<string, BenefitUse>();
      members.set(member, own.set(name, use));
    },
    readOne: (member: string, row: BenefitRow, asked: Asked) =>
      toWire(row, asked, stateOf(member, row, asked.now)),
    read(member: string, asked: Asked): LoyaltyDataWire {
      const wires = benefitRows.map((row) => ({
        list: row.list,
        wire: toWire(row, asked, stateOf(member, row, asked.now)),
      }));
      const activated = wires.map(({ wire }) => wire).filter(isActive);
      const listed = (wanted: BenefitRow['list']) =>
        wires.flatMap(({ list, wire }) => (list === wanted && !isActive(wire) ? wire : []));
      // A gift is personal once the member has used it.
      const usedGifts = listed('campaign').filter(
        ({ BenefitStatus }) => BenefitStatus !== 'available',
      );
      const taken = activated.filter(({ NeedsSlotsText }) => NeedsSlotsText).length;
      return {
        Slots: SLOTS,
        RemainingSlots: SLOTS - taken,
        VisitsToNextLevel: VISITS_TO_NEXT_LEVEL,
        ActivatedBenefits: activated,
        AllFulgoBenefits: listed('fulgo'),
        AllCampaignBenefits: listed('campaign'),
        AllPersonalBenefits: [...usedGifts, ...listed('personal')],
        NextLevelBenefits: listed('nextLevel'),
      };
    },
  };
}

export type Loyalty = ReturnType<typeof createLoyalty>;
