import type { ShopUpsellRule } from '@/features/shop/catalogue/assembleCategories';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Whether a time is between "10.00" and "22.00", excluding both. */
function isBetween(now: string, hours: string) {
  const [from, until, ...others] = hours.replaceAll(':', '.').split(/\s*-\s*/);
  return from !== undefined && until !== undefined && !others.length && from < now && now < until;
}

/** A rule without periods is always active. Uses the phone's date and time. */
export function isUpsellRuleActive({ periods }: Pick<ShopUpsellRule, 'periods'>): boolean {
  const now = new Date();
  const time = `${twoDigits(now.getHours())}.${twoDigits(now.getMinutes())}`;
  return (
    periods.length === 0 ||
    periods.some(
      ({ openingHoursValidFrom: from, openingHoursValidTo: to, openingHourList }) =>
        Number(from) <= now.getTime() &&
        now.getTime() <= Number(to) &&
        openingHourList.some(
          ({ weekDay, time: hours }) => weekDay === now.getDay() && isBetween(time, hours ?? ''),
        ),
    )
  );
}
