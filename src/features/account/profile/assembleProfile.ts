import { ensureIsDateObjectWithoutTime } from '@/core/time/calendarDays';
import { parseDate } from '@/core/time/dates';

import type {
  ContactWire,
  MembershipDetailsWire,
  PaymentMethodWire,
  ProfilePassWire,
  ProfileTicketWire,
  ProfileWire,
} from './profileWire';
import { takeFields } from './takeFields';

/** Epoch milliseconds, where the server names a moment. */
const toTime = (text: string | undefined) => parseDate(text)?.getTime();

/** The state of a season card and what may be done with it. */
const assembleDetails = (wire: MembershipDetailsWire) => ({
  ...takeFields(
    wire,
    'ActiveFromDate',
    'ExpiryDateString',
    'HasPhoto',
    'HasUser',
    'RecommendedActionSale',
    'RecommendedActionFunctional',
    'RecommendedActionCardInfo',
    'ShowActiveFromDate',
    'ShowEmail',
    'ShowExpiryDate',
    'ShowExpiryDateOngoing',
    'ShowImageStatus',
    'ShowLastName',
    'ShowNextPaymentDate',
    'ShowPaymentType',
    'ShowZipCode',
    'ShowBirthDate',
    'ZipCode',
    'UserIsSubscriber',
    'CanUnsubscribe',
    'CanResubscribe',
    'OwnCard',
    'CanAssignToSelf',
  ),
  productPromoImage: wire.ProductPromoImageUrl,
  nextPaymentString: wire.SubscriptionNextPayment,
  statusString: wire.SubscriptionStatus,
  canHaveMobilePaySubscription: Boolean(wire.CanHaveMobilePaySubscription),
  canChangePayment: wire.CanChangePaymentMethod,
  paymentIsMobilePay: Boolean(wire.PaymentIsMobilePay),
  subscriptionWouldTerminateAt: toTime(wire.SubscriptionWouldTerminateAt),
  ageLimits: {
    minimum: wire.AgeLimits?.Minimum ?? 0,
    maximum: wire.AgeLimits?.Maximum ?? 120,
  },
});

type ProfilePassDetails = ReturnType<typeof assembleDetails>;

const assemblePriceDetails = (wire: NonNullable<ProfilePassWire['PriceDetails']>) =>
  takeFields(
    wire,
    'Price',
    'PriceDescription',
    'BindingPeriodDescription',
    'PaymentLabel',
    'NextPaymentPriceWarning',
  );

type PriceDetails = ReturnType<typeof assemblePriceDetails>;

const assemblePass = (wire: ProfilePassWire, isOwn: boolean) => ({
  ...takeFields(
    wire,
    // The number printed on the card, by which the whole app knows it.
    'VisualId',
    'ContactId',
    'CanRemove',
    'IsPrimary',
    'IsValid',
    'Kind',
    'KindType',
    'Plu',
    'ImageUrl',
    'Email',
    'FirstName',
    'LastName',
    'ActivateLink',
    'RenewLink',
    'ManagePassesLink',
    'isOldPassType',
    'PassType',
    'IsGiftcard',
    'IsExpired',
    'IsCancelled',
    'PaymentMethodId',
    'ShowEntitlementUpgrade',
    'AppliedEntitlements',
  ),
  /** Held in the account, as opposed to a card that a phone without a login knows. */
  isMitVelora: true,
  /** Held by a contact of the account; false for a card that was added to it. */
  isOwn,
  validUntil: toTime(wire.ValidUntil),
  details: (wire.MembershipDetails
    ? assembleDetails(wire.MembershipDetails)
    : {}) as Partial<ProfilePassDetails>,
  priceDetails: (wire.PriceDetails
    ? assemblePriceDetails(wire.PriceDetails)
    : {}) as Partial<PriceDetails>,
  birthday: ensureIsDateObjectWithoutTime(wire.BirthDate),
  barcodeImageType: wire.AppBarcodeImageType,
  /** The holder's; `prepareProfileForReducer` finds both. */
  name: '',
  isMyPass: false,
});

export type ProfilePass = ReturnType<typeof assemblePass>;

/** An entrance ticket, a package or a tour pass. */
const assembleTicket = (wire: ProfileTicketWire) => ({
  ...takeFields(
    wire,
    'VisualId',
    'AppliedEntitlements',
    'Description',
    'DisplayGroup',
    'Plu',
    'ProductId',
    'ShowEntitlementUpgrade',
    'TicketStatus',
    'TicketType',
    'Title',
  ),
  isMitVelora: true,
  isOwn: true,
  imageUrl: wire.BarcodeUrl,
  createdTime: toTime(wire.CreatedTime),
  initialUseDate: toTime(wire.InitialUseDate),
  /** The day that the ticket is for. */
  validFor: toTime(wire.TicketDate),
  validFrom: toTime(wire.ValidFrom),
  validTo: toTime(wire.ValidTo),
});

export type ProfileTicket = ReturnType<typeof assembleTicket>;

const visualIds = (list: { VisualId: string }[] = []) => list.map(({ VisualId }) => VisualId);

const assembleContact = (wire: ContactWire) => ({
  ...takeFields(
    wire,
    'Id',
    'AddressLine1',
    'AddressLine2',
    'AddressLine3',
    'City',
    'PostalCode',
    'Country',
    'Email',
    'FirstName',
    'LastName',
    'Gender',
    'Phone',
  ),
  birthday: ensureIsDateObjectWithoutTime(wire.BirthDateValuesValues),
  passIds: visualIds(wire.Passes),
  ticketIds: visualIds(wire.Tickets),
});

export type Contact = ReturnType<typeof assembleContact>;

/** A saved payment card. */
const assemblePaymentMethod = (wire: PaymentMethodWire) =>
  takeFields(
    wire,
    'Id',
    'MaskedPan',
    'TypeName',
    'Expired',
    'ExpiryText',
    'IsRemovable',
    'TypeImage',
    'ExpiresSoon',
    'MaskedPanWithType',
  );

export type ProfilePaymentMethod = ReturnType<typeof assemblePaymentMethod>;

/** The member's record from whatever call of the park's server answers a profile. */
export function assembleProfile(wire: ProfileWire) {
  const { PrimaryContact, Contacts = [], HasRequiredProfileData: hasRequiredData = true } = wire;
  const contacts = PrimaryContact ? [PrimaryContact, ...Contacts] : Contacts;
  return {
    profileId: wire.Id,
    hasZul: Boolean(wire.HasZul),
    hasPassword: wire.HasPassword,
    hasRequiredData,
    primaryContactId: PrimaryContact?.Id,
    /** Found among the contacts by `prepareProfileForReducer`. */
    primaryContact: null as Contact | null,
    contacts: contacts.map(assembleContact),
    passes: [
      ...contacts.flatMap(({ Passes = [] }) => Passes.map((pass) => assemblePass(pass, true))),
      ...(wire.AddedPasses ?? []).map((pass) => assemblePass(pass, false)),
    ],
    tickets: contacts.flatMap(({ Tickets = [] }) => Tickets.map(assembleTicket)),
    interests: (wire.Interests ?? []).map((one) => takeFields(one, 'Type')),
    involvements: (wire.Involvements ?? []).map((one) => takeFields(one, 'Type', 'TypeText')),
    permissions: (wire.Permissions ?? []).map((one) => takeFields(one, 'Type', 'Id', 'TypeText')),
    /** What the loyalty programme asks for next. */
    recommendedAction: (wire.RecommendedActions ?? []).map((one) => ({
      ...takeFields(one, 'Action', 'SortOrder'),
      parsedRecommendationAction: one.ParsedRecommendedAction,
    })),
    paymentMethods: (wire.PaymentMethods ?? []).map(assemblePaymentMethod),
  };
}

export type Profile = ReturnType<typeof assembleProfile>;
