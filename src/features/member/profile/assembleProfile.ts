import {
  date,
  day,
  flag,
  id,
  list,
  made,
  number,
  numbers,
  part,
  readList,
  recordOf,
  text,
  texts,
  toFlag,
  toText,
} from '@/server/records/readers';

import type {
  AgeLimitsWire,
  ContactWire,
  MembershipDetailsWire,
  PaymentMethodWire,
  PriceDetailsWire,
  ProfileKindWire,
  ProfilePassWire,
  ProfilePermissionWire,
  ProfileTicketWire,
  ProfileWire,
  RecommendedActionWire,
} from './profileWire';

const readAgeLimits = recordOf<AgeLimitsWire>()({
  minimum: number('Minimum', 0),
  maximum: number('Maximum', 120),
});

/** The state of a season card and what can be done with it. */
const readMembershipDetails = recordOf<MembershipDetailsWire>()({
  activeFromDate: text('ActiveFromDate'),
  expiryDateString: text('ExpiryDateString'),
  hasPhoto: flag('HasPhoto'),
  hasUser: flag('HasUser'),
  recommendedActionSale: number('RecommendedActionSale'),
  recommendedActionFunctional: numbers('RecommendedActionFunctional'),
  recommendedActionCardInfo: numbers('RecommendedActionCardInfo'),
  showActiveFromDate: flag('ShowActiveFromDate'),
  showEmail: flag('ShowEmail'),
  showExpiryDate: flag('ShowExpiryDate'),
  showExpiryDateOngoing: flag('ShowExpiryDateOngoing'),
  showImageStatus: flag('ShowImageStatus'),
  showLastName: flag('ShowLastName'),
  showNextPaymentDate: flag('ShowNextPaymentDate'),
  showPaymentType: flag('ShowPaymentType'),
  showZipCode: flag('ShowZipCode'),
  showBirthDate: flag('ShowBirthDate'),
  zipCode: text('ZipCode'),
  userIsSubscriber: flag('UserIsSubscriber'),
  canUnsubscribe: flag('CanUnsubscribe'),
  canResubscribe: flag('CanResubscribe'),
  ownCard: flag('OwnCard'),
  canAssignToSelf: flag('CanAssignToSelf', true),
  productPromoImage: text('ProductPromoImageUrl'),
  nextPaymentString: text('SubscriptionNextPayment'),
  statusString: text('SubscriptionStatus'),
  canHaveMobilePaySubscription: flag('CanHaveMobilePaySubscription', false),
  canChangePayment: flag('CanChangePaymentMethod'),
  paymentIsMobilePay: flag('PaymentIsMobilePay', false),
  subscriptionWouldTerminateAt: date('SubscriptionWouldTerminateAt'),
  ageLimits: part('AgeLimits', readAgeLimits, {}),
});

const readPriceDetails = recordOf<PriceDetailsWire>()({
  price: text('Price'),
  priceDescription: text('PriceDescription'),
  bindingPeriodDescription: text('BindingPeriodDescription'),
  paymentLabel: text('PaymentLabel'),
  nextPaymentPriceWarning: text('NextPaymentPriceWarning'),
});

const readPass = recordOf<ProfilePassWire>()({
  // The number printed on the card. The whole app identifies the card by it.
  visualId: id('VisualId'),
  contactId: text('ContactId'),
  canRemove: flag('CanRemove'),
  isPrimary: flag('IsPrimary'),
  isValid: flag('IsValid'),
  kind: text('Kind'),
  kindType: text('KindType'),
  plu: text('Plu'),
  imageUrl: text('ImageUrl'),
  email: text('Email', ''),
  firstName: text('FirstName', ''),
  lastName: text('LastName'),
  activateLink: text('ActivateLink'),
  renewLink: text('RenewLink'),
  managePassesLink: text('ManagePassesLink'),
  isOldPassType: flag('isOldPassType'),
  passType: text('PassType'),
  isGiftcard: flag('IsGiftcard'),
  isExpired: flag('IsExpired'),
  isCancelled: flag('IsCancelled'),
  paymentMethodId: text('PaymentMethodId'),
  showEntitlementUpgrade: flag('ShowEntitlementUpgrade'),
  appliedEntitlements: texts('AppliedEntitlements'),
  validUntil: date('ValidUntil'),
  details: part('MembershipDetails', readMembershipDetails, {}),
  priceDetails: part('PriceDetails', readPriceDetails, {}),
  birthday: day('BirthDate'),
  barcodeImageType: text('AppBarcodeImageType'),
});

const assemblePass = (wire: ProfilePassWire, isOwn: boolean) => ({
  ...readPass(wire),
  /**
   * True for cards in the account, false for cards that are only stored on a phone without a login.
   */
  isMitVelora: true,
  /**
   * Whether the card belongs to a contact of the account; false for a card that was added to it.
   */
  isOwn,
  /** Name of the holder. `prepareProfileForReducer` fills in this and the next field. */
  name: '',
  isMyPass: false,
});

export type ProfilePass = ReturnType<typeof assemblePass>;

const readTicket = recordOf<ProfileTicketWire>()({
  visualId: id('VisualId'),
  appliedEntitlements: texts('AppliedEntitlements'),
  description: text('Description'),
  displayGroup: text('DisplayGroup'),
  plu: text('Plu'),
  productId: text('ProductId'),
  showEntitlementUpgrade: flag('ShowEntitlementUpgrade'),
  ticketStatus: text('TicketStatus'),
  ticketType: text('TicketType'),
  title: text('Title', ''),
  imageUrl: text('BarcodeUrl'),
  createdTime: date('CreatedTime'),
  initialUseDate: date('InitialUseDate'),
  /** The day for which the ticket is valid. */
  validFor: date('TicketDate'),
  validFrom: date('ValidFrom'),
  validTo: date('ValidTo'),
});

/** An entrance ticket, a package or a tour pass. */
const assembleTicket = (wire: ProfileTicketWire) => ({
  ...readTicket(wire),
  isMitVelora: true,
  isOwn: true,
});

export type ProfileTicket = ReturnType<typeof assembleTicket>;

const visualIds = (items: ContactWire['Passes'] | ContactWire['Tickets']) =>
  readList(items, (item: { VisualId?: string }) => item.VisualId);

const readContact = recordOf<ContactWire>()({
  id: id('Id'),
  addressLine1: text('AddressLine1'),
  addressLine2: text('AddressLine2'),
  addressLine3: text('AddressLine3'),
  city: text('City'),
  postalCode: text('PostalCode'),
  country: text('Country'),
  email: text('Email', ''),
  firstName: text('FirstName', ''),
  lastName: text('LastName'),
  gender: number('Gender'),
  phone: text('Phone'),
  birthday: day('BirthDateValuesValues'),
  passIds: made(({ Passes }: ContactWire) => visualIds(Passes)),
  ticketIds: made(({ Tickets }: ContactWire) => visualIds(Tickets)),
});

export type Contact = ReturnType<typeof readContact>;

const readPaymentMethod = recordOf<PaymentMethodWire>()({
  id: id('Id'),
  maskedPan: text('MaskedPan'),
  typeName: text('TypeName'),
  expired: flag('Expired'),
  expiryText: text('ExpiryText'),
  isRemovable: flag('IsRemovable'),
  typeImage: text('TypeImage'),
  expiresSoon: flag('ExpiresSoon'),
  maskedPanWithType: text('MaskedPanWithType'),
});

/** A saved payment card. */
export type ProfilePaymentMethod = ReturnType<typeof readPaymentMethod>;

const readInterest = recordOf<ProfileKindWire>()({ type: number('Type', -1) });
const readInvolvement = recordOf<ProfileKindWire>()({
  type: number('Type', -1),
  typeText: text('TypeText', ''),
});
const readPermission = recordOf<ProfilePermissionWire>()({
  type: number('Type', -1),
  id: text('Id', ''),
  typeText: text('TypeText', ''),
});

const readRecommendedAction = recordOf<RecommendedActionWire>()({
  action: text('Action', ''),
  sortOrder: number('SortOrder'),
  parsedRecommendationAction: {
    name: 'ParsedRecommendedAction',
    read: (value: unknown): unknown => value ?? undefined,
  },
});

const readAccount = recordOf<ProfileWire>()({
  profileId: text('Id', ''),
  hasZul: flag('HasZul', false),
  hasPassword: flag('HasPassword'),
  /** If the server leaves the field out, it counts as true; null counts as false. */
  hasRequiredData: {
    name: 'HasRequiredProfileData',
    read: (value: unknown) => value === undefined || toFlag(value) === true,
  },
  interests: list('Interests', readInterest),
  involvements: list('Involvements', readInvolvement),
  permissions: list('Permissions', readPermission),
  /** What the loyalty programme suggests next. */
  recommendedAction: list('RecommendedActions', readRecommendedAction),
  paymentMethods: list('PaymentMethods', readPaymentMethod),
});

const firstOfEach = <Item>(items: readonly Item[], keyOf: (item: Item) => string) =>
  items.filter((item, at) => items.findIndex((one) => keyOf(one) === keyOf(item)) === at);

/**
 * Reads the member's profile from any server answer. The server may list the member, with cards and
 * tickets, among the other contacts too.
 */
export function assembleProfile(wire: ProfileWire | null | undefined) {
  if (!wire) throw new Error('An answer without a profile');
  const others = readList(wire.Contacts, (contact: ContactWire) => contact);
  const contacts = wire.PrimaryContact ? [wire.PrimaryContact, ...others] : others;
  const passesOf = (passes: ContactWire['Passes'], isOwn: boolean) =>
    readList(passes, (pass: ProfilePassWire) => assemblePass(pass, isOwn));
  const passes = [
    ...contacts.flatMap(({ Passes }) => passesOf(Passes, true)),
    ...passesOf(wire.AddedPasses, false),
  ];
  const tickets = contacts.flatMap(({ Tickets }) => readList(Tickets, assembleTicket));
  return {
    ...readAccount(wire),
    primaryContactId: toText(wire.PrimaryContact?.Id),
    /** `prepareProfileForReducer` finds it among the contacts. */
    primaryContact: null as Contact | null,
    contacts: firstOfEach(readList(contacts, readContact), ({ id }) => id),
    passes: firstOfEach(passes, ({ visualId }) => visualId),
    tickets: firstOfEach(tickets, ({ visualId }) => visualId),
  };
}

export type Profile = ReturnType<typeof assembleProfile>;

/** Restores the profile that is stored on the phone. */
export const restoreProfile = (stored: Profile) =>
  ({
    ...stored,
    ...readAccount(stored as object, 'phone'),
    contacts: readList(stored.contacts, readContact, 'phone'),
    passes: readList(stored.passes, readPass, 'phone'),
    tickets: readList(stored.tickets, readTicket, 'phone'),
  }) as Profile;
