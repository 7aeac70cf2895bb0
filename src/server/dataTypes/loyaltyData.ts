import { put } from 'typed-redux-saga';

import { persistentStorage } from '../../core/storage/persistentStorage';
import type { LoyaltyDataWire } from '../../zul/benefits/loyaltyWire';
import { plainRules } from '../cache/dataType';

import { assembleZulBenefits, setupZulData } from './neighbours';

const { zulData, lastUpdatedZulBenefits, campaignOverlayShown } = persistentStorage;

const idsOf = (benefits: unknown) => ((benefits ?? []) as { id: string }[]).map(({ id }) => id);

function receive(answer: LoyaltyDataWire | null) {
  if (typeof answer?.Slots === 'number') {
    const known = idsOf(zulData.get()?.['campaignBenefits']);
    const campaignBenefits = assembleZulBenefits(answer.AllCampaignBenefits);
    void zulData.set({
      zulProfile: {
        slots: answer.Slots,
        remainingSlots: answer.RemainingSlots || 0,
        visitsRemaining: answer.VisitsToNextLevel || 0,
        activatedBenefits: assembleZulBenefits(answer.ActivatedBenefits),
      },
      fulgoBenefits: assembleZulBenefits(answer.AllFulgoBenefits),
      campaignBenefits,
      personalBenefits: assembleZulBenefits(answer.AllPersonalBenefits),
      nextLevelBenefits: assembleZulBenefits(answer.NextLevelBenefits),
    });
    // A campaign that the member has not seen may announce itself again.
    const isNew = idsOf(campaignBenefits).some((id) => !known.includes(id));
    if (isNew) void campaignOverlayShown.set(false);
  }
  return Date.now();
}

function* setup() {
  yield* put(setupZulData(zulData.get() ?? {}));
}

/** What the loyalty programme knows of the member. */
export const loyaltyData = {
  ...plainRules,
  lastUpdated: lastUpdatedZulBenefits,
  loggedInOnly: true,
  hasZulOnly: true,
  loadOnStartup: true,
  receive,
  setup,
};
