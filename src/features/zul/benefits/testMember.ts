import { createTestApp, type TestAppOptions } from '@/app/testApp';
import type { ProfileWire } from '@/features/member/profile/profileWire';
import { resetDataSagas } from '@/server/cache/dataSaga';

import { assembleOneZulBenefit } from './assembleBenefits';
import type { ZulBenefitWire } from './loyaltyWire';

/** Logs a member in and loads the loyalty data. `changes` change the member's profile. */
export async function openAsMember(
  name: string,
  options?: TestAppOptions,
  changes?: Partial<ProfileWire>,
) {
  const app = createTestApp(options);
  Object.assign(app.park.accounts.find(`${name}@velora.test`)!.profile, changes);
  await app.logIn(name);
  await app.run(resetDataSagas, ['loyalty']);
  return app;
}

/** Creates a benefit whose period includes the present. */
export const benefitOf = (wire: Partial<ZulBenefitWire>) =>
  assembleOneZulBenefit({
    Id: 'record',
    ApiId: 'api',
    Title: 'Kakao',
    BenefitStatus: 'available',
    DateFrom: `/Date(${Date.now() - 3_600_000})/`,
    DateTo: `/Date(${Date.now() + 5 * 86_400_000})/`,
    ...wire,
  });
