import { createTestApp, type TestAppOptions } from '@/app/testApp';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { setIsLoggedIn, setLoginToken, setProfile } from '@/features/account/mitVeloraSlice';
import { assembleProfile } from '@/features/account/profile/assembleProfile';
import type { ProfileWire } from '@/features/account/profile/profileWire';
import { resetDataSagas } from '@/server/cache/dataSaga';

import { assembleOneZulBenefit } from './assembleBenefits';
import type { ZulBenefitWire } from './loyaltyWire';

/** Creates a test app with a logged-in member and the member's loyalty data. */
export async function openAsMember(
  name: string,
  options?: TestAppOptions,
  changes?: Partial<ProfileWire>,
) {
  const app = createTestApp(options);
  const member = app.park.accounts.find(`${name}@velora.test`)!;
  const { LoginToken = '' } = app.park.accounts.logIn(member);
  const profile = assembleProfile({ ...member.profile, ...changes });
  persistentStorage.loginToken.set(LoginToken);
  persistentStorage.profile.set(profile);
  app.store.dispatch(setLoginToken(LoginToken));
  app.store.dispatch(setIsLoggedIn(true));
  app.store.dispatch(setProfile(profile));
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
    DateFrom: `/Date(${Date.now() - 1000})/`,
    DateTo: `/Date(${Date.now() + 5 * 86_400_000})/`,
    ...wire,
  });
