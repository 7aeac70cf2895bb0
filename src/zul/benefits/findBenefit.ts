import { persistentStorage } from '../../core/storage/persistentStorage';

type Benefit = { id: string; apiBenefitId?: string };
type MemberBenefits = {
  zulProfile?: { activatedBenefits?: Benefit[] };
  campaignBenefits?: Benefit[];
  fulgoBenefits?: Benefit[];
  personalBenefits?: Benefit[];
  nextLevelBenefits?: Benefit[];
};

/** The benefit that a link names: by the loyalty server's id, else by that of the content. */
export function findBenefit(id: string): Benefit | undefined {
  const own = persistentStorage.zulData.get() as MemberBenefits | null;
  const listed = [
    ...(own?.campaignBenefits ?? []),
    ...(own?.fulgoBenefits ?? []),
    ...(own?.personalBenefits ?? []),
    ...(own?.nextLevelBenefits ?? []),
    ...((persistentStorage.zulMasterData.get() ?? []) as Benefit[]),
  ];
  const activated = own?.zulProfile?.activatedBenefits ?? [];
  return (
    [...activated, ...listed].find((benefit) => benefit.apiBenefitId === id) ??
    listed.find((benefit) => benefit.id === id)
  );
}
