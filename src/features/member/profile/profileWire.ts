import type { Sent } from '@/server/records/sent';

/** A birthday from the server: a server date, or year, month and day. */
type BirthdayWire = string | { Year: number; Month: number; Day: number };

export type AgeLimitsWire = Sent<{ Minimum: number; Maximum: number }>;

/** The state of a season card. */
export type MembershipDetailsWire = Sent<{
  ActiveFromDate: string;
  ExpiryDateString: string;
  HasPhoto: boolean;
  HasUser: boolean;
  ProductPromoImageUrl: string;
  RecommendedActionSale: number;
  RecommendedActionFunctional: number[];
  RecommendedActionCardInfo: number[];
  ShowActiveFromDate: boolean;
  ShowEmail: boolean;
  ShowExpiryDate: boolean;
  ShowExpiryDateOngoing: boolean;
  ShowImageStatus: boolean;
  ShowLastName: boolean;
  ShowNextPaymentDate: boolean;
  ShowPaymentType: boolean;
  ShowZipCode: boolean;
  ShowBirthDate: boolean;
  SubscriptionNextPayment: string;
  SubscriptionStatus: string;
  ZipCode: string;
  UserIsSubscriber: boolean;
  CanUnsubscribe: boolean;
  CanResubscribe: boolean;
  CanHaveMobilePaySubscription: boolean;
  CanChangePaymentMethod: boolean;
  PaymentIsMobilePay: boolean;
  SubscriptionWouldTerminateAt: string;
  OwnCard: boolean;
  CanAssignToSelf: boolean;
  AgeLimits: AgeLimitsWire;
}>;

export type PriceDetailsWire = Sent<{
  Price: string;
  PriceDescription: string;
  BindingPeriodDescription: string;
  PaymentLabel: string;
  NextPaymentPriceWarning: string;
}>;

/** A season card in an account. */
export type ProfilePassWire = Sent<{
  VisualId: string;
  ContactId: string;
  CanRemove: boolean;
  IsPrimary: boolean;
  IsValid: boolean;
  Kind: string;
  KindType: string;
  Plu: string;
  ValidUntil: string;
  ImageUrl: string;
  Email: string;
  FirstName: string;
  LastName: string;
  ActivateLink: string;
  RenewLink: string;
  ManagePassesLink: string;
  /** The server uses a lower-case first letter here. */
  isOldPassType: boolean;
  PassType: string;
  IsGiftcard: boolean;
  IsExpired: boolean;
  IsCancelled: boolean;
  MembershipDetails: MembershipDetailsWire;
  PriceDetails: PriceDetailsWire;
  PaymentMethodId: string;
  BirthDate: BirthdayWire;
  ShowEntitlementUpgrade: boolean;
  AppliedEntitlements: string[];
  AppBarcodeImageType: string;
}>;

/** An entrance ticket, a package or a tour pass. */
export type ProfileTicketWire = Sent<{
  VisualId: string;
  AppliedEntitlements: string[];
  CreatedTime: string;
  Description: string;
  DisplayGroup: string;
  BarcodeUrl: string;
  InitialUseDate: string;
  Plu: string;
  ProductId: string;
  ShowEntitlementUpgrade: boolean;
  TicketStatus: string;
  TicketType: string;
  Title: string;
  TicketDate: string;
  ValidFrom: string;
  ValidTo: string;
}>;

export type ContactWire = Sent<{
  Id: string;
  AddressLine1: string;
  AddressLine2: string;
  AddressLine3: string;
  BirthDateValuesValues: BirthdayWire;
  City: string;
  PostalCode: string;
  Country: string;
  Email: string;
  FirstName: string;
  LastName: string;
  Gender: number;
  Phone: string;
  Passes: ProfilePassWire[];
  Tickets: ProfileTicketWire[];
}>;

/** An interest or an involvement of the member. */
export type ProfileKindWire = Sent<{ Type: number; TypeText: string }>;
export type ProfilePermissionWire = ProfileKindWire & Sent<{ Id: string }>;

export type RecommendedActionWire = Sent<{
  Action: string;
  SortOrder: number;
  ParsedRecommendedAction: unknown;
}>;

export type PaymentMethodWire = Sent<{
  Id: string;
  MaskedPan: string;
  TypeName: string;
  Expired: boolean;
  ExpiryText: string;
  IsRemovable: boolean;
  TypeImage: string;
  ExpiresSoon: boolean;
  MaskedPanWithType: string;
}>;

/** The logged-in member's profile, as returned by all account requests. */
export type ProfileWire = Sent<{
  Id: string;
  HasZul: boolean;
  HasPassword: boolean;
  /** If missing it counts as true; null counts as false. */
  HasRequiredProfileData: boolean;
  PrimaryContact: ContactWire;
  Contacts: ContactWire[];
  AddedPasses: ProfilePassWire[];
  Interests: ProfileKindWire[];
  Involvements: ProfileKindWire[];
  Permissions: ProfilePermissionWire[];
  RecommendedActions: RecommendedActionWire[];
  PaymentMethods: PaymentMethodWire[];
}>;

/** The answer to most requests about the member's own account. */
export type ProfileReplyWire = Sent<{ Profile: ProfileWire }>;
