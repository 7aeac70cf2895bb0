import { act, fireEvent, screen } from '@testing-library/react';
import type { ReactElement } from 'react';

import { hideLogs } from '@/app/testClock';
import { danishTexts } from '@/core/language/danishTexts';
import type { TextId } from '@/core/language/textIds';
import { DAY } from '@/core/time/durations';
import { PermissionTypeText } from '@/features/member/profile/profileTypes';
import type { ProfileWire } from '@/features/member/profile/profileWire';
import { ZulActivateBenefitScene } from '@/features/zul/activation/ZulActivateBenefitScene';
import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import type { ZulBenefitWire } from '@/features/zul/benefits/loyaltyWire';
import { benefitOf, openAsMember } from '@/features/zul/benefits/testMember';
import { setZulMasterBenefits } from '@/features/zul/benefits/zulGeneralSlice';
import { resetZulData, setSelectedBenefit, setupZulData } from '@/features/zul/benefits/zulSlice';
import { ZulHomeScene } from '@/features/zul/home/ZulHomeScene';

import { ZulBenefitDetailsScene } from './ZulBenefitDetailsScene';

hideLogs('log');

type App = Awaited<ReturnType<typeof openAsMember>>;

const show = (app: App, scene: ReactElement) => act(async () => void app.render(scene));

const details = (id = 'record') => (
  <ZulBenefitDetailsScene route={{ key: '1', name: 'ZUL_BENEFIT_DETAILS_SCENE', params: { id } }} />
);
const activation = (
  <ZulActivateBenefitScene
    route={{ key: '1', name: 'ZUL_ACTIVATE_BENEFIT_SCENE', params: { id: 'record' } }}
  />
);

const buttons = () => screen.queryAllByRole('button').map(({ textContent }) => textContent);

/** These texts come from the server, so the test app shows their ids. */
const [ACTIVATE, CONFIRM] = ['[[ZULACTIVATEBENEFIT]]', '[[ZULBENEFITCONFIRMACCEPT]]'];

const setUp = (app: App, personal: ZulBenefit[], activated: ZulBenefit[] = []) =>
  app.store.dispatch(
    setupZulData({
      zulProfile: { slots: 1, remainingSlots: 0, visitsRemaining: 0, activatedBenefits: activated },
      personalBenefits: personal,
    }),
  );

const byStaff = { BenefitVoucherType: 'none', UsageTypeText: 'unlimited' } as const;
const withoutDates = { DateFrom: undefined, DateTo: undefined };
const nextMonth = Date.now() + 31 * DAY;

test.each<[string, Partial<ZulBenefitWire>, boolean]>([
  ['is available', {}, true],
  ['has ended', { DateTo: '/Date(1000)/' }, false],
  ['has no status', { ...byStaff, BenefitStatus: undefined }, false],
  ['already has a code', { BenefitStatus: 'activated' }, false],
  ['the staff mark', { ...byStaff, ...withoutDates }, true],
  [
    'is activated, and the staff mark',
    { ...byStaff, ...withoutDates, BenefitStatus: 'activated' },
    true,
  ],
  [
    'has more uses',
    { ...byStaff, UsageTypeText: 'undefined', BenefitStatus: 'usedpartially' },
    true,
  ],
  [
    'begins next month',
    { ...byStaff, DateFrom: `/Date(${nextMonth})/`, DateTo: `/Date(${nextMonth + DAY})/` },
    false,
  ],
  ['needs a better card', { ...byStaff, BenefitStatus: 'restricted' }, false],
])('the activation button of a benefit that %s: case %#', async (_, wire, hasButton) => {
  const app = await openAsMember('viggo');
  setUp(app, [benefitOf(wire)]);
  await show(app, details());
  expect(buttons().includes(ACTIVATE!)).toBe(hasButton);
});

test('a benefit that only the activated ones contain can be found and is not activated again', async () => {
  const app = await openAsMember('viggo');
  const wire = { BenefitVoucherType: 'none', BenefitStatus: 'activated' } as const;
  app.store.dispatch(setZulMasterBenefits([{ ...benefitOf({}), isMaster: true }]));
  setUp(app, [], [benefitOf({ ...wire, ...withoutDates })]);
  await show(app, <ZulHomeScene />);
  expect(buttons()).toContainEqual(expect.stringContaining('KAKAO'));
  await show(app, activation);
  await act(async () => void fireEvent.click(screen.getByText(CONFIRM!)));
  expect(app.opened.at(-1)?.name).toBe('ZUL_BENEFIT_USE_VOUCHER_NONE_SCENE');
  expect(app.requests('ActivateBenefitByApiId')).toBe(0);
});

const recommend = (Action: string) => ({ RecommendedActions: [{ Action }] });

test.each<[string, Partial<ProfileWire>, TextId, TextId | undefined]>([
  ['anna', {}, 'BuyNewSubscriptionCard_Zul', 'BuyNewSubscriptionCard_ZulButton'],
  ['kaj', {}, 'AddSubscriptionToCard_Zul', 'AddSubscriptionToCard_ZulButton'],
  ['signe', {}, 'AllowNews_Zul', 'AllowNews_ZulButton'],
  [
    'signe',
    recommend('CompleteCardInformation'),
    'CompleteCardInformation',
    'CompleteCardInformationButton',
  ],
  ['anna', recommend('WaitUntilValid_Zul'), 'AllowNews_Zul', 'AllowNews_ZulButton'],
  [
    'anna',
    {
      ...recommend('WaitUntilValid_Zul'),
      Permissions: [{ TypeText: PermissionTypeText.VeloraAll }],
    },
    'WaitUntilValid_Zul',
    undefined,
  ],
])('%s with %j sees why there is no access', async (name, changes, reason, button) => {
  const app = await openAsMember(name, {}, changes);
  setUp(app, [benefitOf({ BenefitStatus: 'restricted' })]);
  await show(app, details());
  expect(screen.getByText(app.getText(reason))).toBeTruthy();
  expect(buttons()).toEqual(button ? [app.getText(button).toUpperCase()] : []);
  // There is no voucher either.
  expect(screen.queryByText('[[ZulBenefitDaysLeftCountdown]]')).toBeNull();
});

test('the page of a withdrawn benefit says that it is gone, but not after its last use', async () => {
  const app = await openAsMember('viggo');
  const isGone = () => screen.queryByText(danishTexts.AppPageGoneTitle) !== null;
  setUp(app, [benefitOf({})]);
  await show(app, details());
  expect(isGone()).toBe(false);
  await act(async () => void setUp(app, []));
  expect(isGone()).toBe(true);
  await act(async () => void app.store.dispatch(setSelectedBenefit(benefitOf({}))));
  expect(isGone()).toBe(false);
});

test('a member without loaded data sees the description, not an empty list', async () => {
  const app = await openAsMember('viggo');
  app.store.dispatch(resetZulData());
  app.park.moods.add({ path: 'GetLoyaltyData', drop: true });
  await show(app, <ZulHomeScene />);
  expect(screen.getByText(danishTexts.ZulNotLoaded)).toBeTruthy();
  expect(screen.queryByText('[[ZULALLBENEFITSHEADLINE]]')).toBeNull();
});
