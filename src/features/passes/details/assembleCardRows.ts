import type { GetText } from '@/core/language/getText';
import { getCurrentLanguage } from '@/core/language/languageService';
import type { TextId } from '@/core/language/textIds';
import type { DateObjectWithoutTime } from '@/core/time/calendarDays';
import type { ProfilePaymentMethod } from '@/features/member/profile/assembleProfile';
import { MembershipNBAFunctional } from '@/features/passes/recommendedActions/recommendedActionConfigs';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';

/** One row on the page of a card. */
export type PassDetailRow = {
  title: string;
  value: string;
  /** What the user has to do, from `MembershipNBAFunctional`. */
  recommendedAction?: number;
};

type Context = {
  getText: GetText;
  /** The member's email address. */
  email: string | undefined;
  paymentMethod: ProfilePaymentMethod | undefined;
};

const twoDigits = (value: number) => String(value % 100).padStart(2, '0');

const toText = ({ date, month, year }: DateObjectWithoutTime) =>
  [date, month, year].map(twoDigits).join('-');

/** The rows on the page of a card, from top to bottom. Empty if the card has no details. */
export function assembleCardRows(
  { email, pass }: CardCarouselItem,
  { getText, email: ownEmail, paymentMethod }: Context,
): PassDetailRow[] {
  const { details, birthday, firstName = '', lastName = '' } = pass;
  if (!details) return [];
  const needsAction = (action: number) => details.recommendedActionFunctional?.includes(action);

  const row = (titleId: TextId, value: string | undefined, action?: number): PassDetailRow => ({
    title: getText(titleId),
    value: value ?? '',
    ...(action !== undefined && needsAction(action) && { recommendedAction: action }),
  });

  function birthdayText() {
    if (needsAction(MembershipNBAFunctional.SetBirthDay)) return 'xx-xx-xxxx';
    if (details?.showBirthDate && birthday) return toText(birthday);
    return email === ownEmail ? '-' : '*';
  }
  function state(): PassDetailRow | false | undefined {
    const { RenewCreditCard } = MembershipNBAFunctional;
    if ((details?.showPaymentType && details.statusString) || needsAction(RenewCreditCard)) {
      return row('PassDetailsPaymentType', details?.statusString, RenewCreditCard);
    }
    const expired = getCurrentLanguage() === 'en' ? 'Expired' : 'Udløbet';
    return pass.isExpired && { title: 'Status', value: expired };
  }

  // An agreement such as MobilePay has no number.
  const payment = [paymentMethod?.typeName, paymentMethod?.maskedPan].filter(Boolean).join(' ');
  const rows = [
    row('MitVeloraSettingsLabelName', `${firstName} ${lastName}`),
    details.showEmail && email && row('MitVeloraSettingsLabelEmail', email),
    details.showZipCode && details.zipCode && row('PassDetailsZipCode', details.zipCode),
    row('MitVeloraSettingsLabelBirthday', birthdayText(), MembershipNBAFunctional.SetBirthDay),
    state(),
    details.showPaymentType && payment && row('PassDetailsPaymentMethod', payment),
    details.showNextPaymentDate &&
      details.nextPaymentString &&
      row('PassDetailsNextPayment', details.nextPaymentString),
    details.showActiveFromDate && row('PassDetailsActiveFrom', details.activeFromDate),
    details.showExpiryDate &&
      row(
        'PassDetailsExpiryDate',
        details.showExpiryDateOngoing
          ? getText('PassDetailsExpiryDateOngoing')
          : details.expiryDateString,
      ),
    details.showImageStatus &&
      row(
        'PassDetailsHasPhoto',
        getText(details.hasPhoto ? 'BOOL_YES' : 'BOOL_NO'),
        MembershipNBAFunctional.SetPhoto,
      ),
  ];
  return rows.filter((one): one is PassDetailRow => Boolean(one));
}
