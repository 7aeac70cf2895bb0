// Values sent by the server. A missing value counts as "undefined".

export const BenefitStatus = {
  Undefined: 'undefined',
  Restricted: 'restricted',
  Available: 'available',
  Activated: 'activated',
  UsedPartially: 'usedpartially',
  UsedFully: 'usedfully',
} as const;

export const BenefitType = {
  Undefined: 'undefined',
  Personal: 'personal',
  Fulgo: 'fulgo',
  Campaign: 'campaign',
} as const;

/** How a benefit is shown at the counter. With `None`, the staff mark it as used in the app. */
export const BenefitVoucherType = {
  QrCode: 'qrcode',
  Text: 'text',
  HiddenUrl: 'hiddenurl',
  None: 'none',
} as const;

/** The season card that the member needs for a benefit. */
export const BenefitPassNeeded = {
  Undefined: 'undefined',
  Gold: 'gold',
  Vindel: 'vindel',
} as const;

export const LoyaltyUsageText = {
  Undefined: 'undefined',
  Unlimited: 'unlimited',
  OneOff: 'oneoff',
} as const;

type ValueOf<Words> = Words[keyof Words];

export type BenefitStatus = ValueOf<typeof BenefitStatus>;
export type BenefitType = ValueOf<typeof BenefitType>;
export type BenefitVoucherType = ValueOf<typeof BenefitVoucherType>;
export type BenefitPassNeeded = ValueOf<typeof BenefitPassNeeded>;
export type LoyaltyUsageText = ValueOf<typeof LoyaltyUsageText>;
