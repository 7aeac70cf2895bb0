import type {
  BenefitCategoryWire,
  LoyaltyDataWire,
  ZulBenefitWire,
} from '../../src/features/zul/benefits/loyaltyWire';
import { contentId } from '../content/contentId';
import type { Asked } from '../content/dataLists';
import { pictureAddress } from '../content/page';
import { parkDay, parkTime, serverDate } from '../parkTime';
import type { Both } from '../parkTypes';

import { benefitRows, categories, type BenefitRow } from './benefitRows';

/** How far a member has used a benefit. */
export type BenefitUse = {
  status: NonNullable<ZulBenefitWire['BenefitStatus']>;
  /** Epoch milliseconds. */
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

function lastDay(end: number, { language }: Asked) {
  const day = new Intl.DateTimeFormat(language === 'da' ? 'da-DK' : 'en-GB', {
    timeZone: 'Europe/Copenhagen',
    day: 'numeric',
    month: 'long',
  }).format(end - 1);
  return { da: `Til og med ${day}`, en: `Until ${day}` }[language];
}

const uses: Record<BenefitRow['usage'], Both> = {
  oneoff: { da: 'Kan bruges én gang', en: 'Can be used once' },
  unlimited: { da: 'Kan bruges igen og igen', en: 'Can be used again and again' },
};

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
    TimeoutText: lastDay(to, asked),
    UsagesText: uses[row.usage][language],
    // The code is made when the member activates the benefit.
    VoucherId: isOwned ? (row.code ?? codeOf(apiIdOf(row))) : '',
    BenefitVoucherType: row.voucher,
    BenefitType: types[row.list],
    NotAvailableLabel: row.locked?.[language] ?? '',
    BenefitPassNeeded: row.isGold ? 'gold' : 'undefined',
    SortOrder: benefitRows.indexOf(row) * 10,
    UsageTypeText: row.usage,
    VoucherIssuerText: 'fixed',
    NeedsSlotsText: row.list === 'personal' ? 'needsaslot' : '',
    LocationHint: row.place?.title[language] ?? '',
    LocationText: row.place?.title[language] ?? '',
    LinkedLocationId: row.place ? contentId(row.place.name) : '',
    Theme: row.isGold ? 'gold' : '',
    BenefitFeatures: [],
    LabelOverrides: row.activate && { LabelOverrideActivateBenefit: row.activate[language] },
    DateFrom: serverDate(from),
    DateTo: serverDate(to),
    DateUsed: use?.usedAt ? serverDate(use.usedAt) : undefined,
  };
}

/** The benefits for visitors who are not in the programme. */
export const masterBenefits = (asked: Asked): ZulBenefitWire[] =>
  benefitRows.filter(({ list }) => list !== 'nextLevel').map((row) => toWire(row, asked));

const firstUse = ({ status }: BenefitRow, now: number): BenefitUse =>
  status === 'usedfully' ? { status, usedAt: now - 3 * DAY } : { status: status ?? 'available' };

const SLOTS = 5;

/** How each member has used the benefits of one park. */
export function createLoyalty() {
  const members = new Map<string, Map<string, BenefitUse>>();

  const stateOf = (member: string, row: BenefitRow, now: number) =>
    members.get(member)?.get(row.name) ?? firstUse(row, now);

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
      const listed = (wanted: BenefitRow['list']) =>
        wires.filter(({ list }) => list === wanted).map(({ wire }) => wire);
      // A gift is personal once the member has chosen it.
      const chosenGifts = listed('campaign').filter(
        ({ BenefitStatus }) => BenefitStatus !== 'available',
      );
      const activated = wires
        .map(({ wire }) => wire)
        .filter(({ BenefitStatus }) => BenefitStatus === 'activated');
      const taken = activated.filter(({ NeedsSlotsText }) => NeedsSlotsText).length;
      return {
        Slots: SLOTS,
        RemainingSlots: SLOTS - taken,
        VisitsToNextLevel: 2,
        ActivatedBenefits: activated,
        AllFulgoBenefits: listed('fulgo'),
        AllCampaignBenefits: listed('campaign'),
        AllPersonalBenefits: [...chosenGifts, ...listed('personal')],
        NextLevelBenefits: listed('nextLevel'),
      };
    },
  };
}

export type Loyalty = ReturnType<typeof createLoyalty>;
