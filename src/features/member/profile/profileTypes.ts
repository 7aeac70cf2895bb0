/** Types of season cards. An unknown type is shown like a "VeloraCard". */
export const KindType = {
  Undefined: 'Undefined',
  VeloraCard: 'VeloraCard',
  SilverCard: 'SilverCard',
  GoldCard: 'GoldCard',
  VindelCard: 'VindelCard',
  VindelCardMini: 'VindelCardMini',
  ShareholdersCard: 'ShareholdersCard',
  AuthorityCard: 'AuthorityCard',
  GuestCard: 'GuestCard',
  TenantCard: 'TenantCard',
  EmployeeCard: 'EmployeeCard',
  PressCard: 'PressCard',
  QorCard: 'QorCard',
  VipCard: 'VipCard',
} as const;

/** The background of the card above its barcode. */
export const BarcodeImageType = {
  empty: 'empty',
  topPassBgBlue: 'topPassBgBlue',
  topPassBgBlack: 'topPassBgBlack',
  topPassBgGreen: 'topPassBgGreen',
  topPassBgSilver: 'topPassBgSilver',
  topPassBgBlackGold: 'topPassBgBlackGold',
  topPassBgLightBlue: 'topPassBgLightBlue',
  topPassBgGold: 'topPassBgGold',
} as const;

export const TicketStatusEnum = {
  FullyOrPartiallyUsed: 'FullyOrPartiallyUsed',
  Unused: 'Unused',
  NotReady: 'NotReady',
} as const;

/** What the loyalty programme suggests to the member. */
export const ActionRecommended = {
  BuyNewSubscriptionCard_Zul: 'BuyNewSubscriptionCard_Zul',
  AddSubscriptionToCard_Zul: 'AddSubscriptionToCard_Zul',
  CompleteCardInformation: 'CompleteCardInformation',
  WaitUntilValid_Zul: 'WaitUntilValid_Zul',
} as const;

/** The consents that a member can give. */
export const PermissionType = {
  Undefined: -1,
  VeloraAll: 0,
  Varbo: 1,
  Kvikbod: 2,
  Membership: 3,
} as const;

/** The same consents as texts, as used in the member's profile. */
export const PermissionTypeText = {
  /** The server's value includes the space. */
  Undefined: 'undefined ',
  VeloraAll: 'veloraall',
  Varbo: 'varbo',
  Kvikbod: 'kvikbod',
  Membership: 'membership',
} as const;

export const InterestType = {
  Undefined: -1,
  Kids: 0,
  Teens: 1,
  Food: 2,
  Rides: 3,
  Rock: 4,
  Music: 5,
  Show: 6,
  Business: 7,
  TumleBold: 8,
} as const;
