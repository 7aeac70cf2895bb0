/*
 * Sends the same request three times and checks which scenes have been opened so far.
 */
import { holdClock } from '@/app/testClock';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { openAsMember } from '@/features/zul/benefits/testMember';

import { showCampaignOverlayOnce } from './campaignOverlayActions';

holdClock();

test('campaigns are shown once, to members who have seen the intro', async () => {
  const { advance, opened, render, store } = await openAsMember('viggo');
  render();
  const request = async () => {
    store.dispatch(showCampaignOverlayOnce());
    await advance();
    return opened.map(({ name }) => name);
  };
  expect(await request()).toEqual([]);
  // The first request opened nothing and so did not use up the single showing. `opened`
  // accumulates, so one entry after the third request means no second opening.
  persistentStorage.zulOnboardingShown.set(true);
  expect(await request()).toEqual(['ZUL_BENEFITS_ALERT_SCENE']);
  expect(await request()).toEqual(['ZUL_BENEFITS_ALERT_SCENE']);
});
