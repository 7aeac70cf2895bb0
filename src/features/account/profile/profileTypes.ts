/** The kinds of season card; a card of any other kind looks like a "VeloraCard". */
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

/** The background of a card's face, above its barcode. */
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

/** What the loyalty programme asks of a member next. */
export const ActionRecommended = {
  BuyNewSubscriptionCard_Zul: 'BuyNewSubscriptionCard_Zul',
  AddSubscriptionToCard_Zul: 'AddSubscriptionToCard_Zul',
  CompleteCardInformation: 'CompleteCardInformation',
  WaitUntilValid_Zul: 'WaitUntilValid_Zul',
} as const;

/** What a member has allowed the park. */
export const PermissionType = {
  Undefined: -1,
  VeloraAll: 0,
  Varbo: 1,
  Kvikbod: 2,
  Membership: 3,
} as const;

/** The same in words, as a profile's own permissions carry them. */
export const PermissionTypeText = {
  /** The server sends the blank too. */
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
