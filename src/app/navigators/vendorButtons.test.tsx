import { screen } from '@testing-library/react';
import { act } from 'react';

import { holdClock } from '@/app/testClock';
import { openNavigation } from '@/app/testNavigation';
import { navigationService } from '@/navigation/navigationService';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { hasVendor } from '@/platform/hasVendor';

import { danishLabels } from '../../../park-server/texts/danishLabels';

jest.mock('@/platform/hasVendor');

holdClock();

test.each<[string, SceneKey, RegExp]>([
  ['login', 'LOGIN_METHOD_SCENE', /facebook/i],
  ['sign-up', 'CREATE_ACCOUNT_METHOD_SCENE', /facebook/i],
  ['more tab', 'MORE_TAB_SCENE', /samtykke/i],
])('the %s has no button of a vendor that the build lacks', async (_, key, button) => {
  const open = async (isInBuild: boolean) => {
    jest.mocked(hasVendor).mockReturnValue(isInBuild);
    const app = await openNavigation({ labels: danishLabels });
    await act(async () => navigationService.navigate(key));
    await app.advance(1000);
    return screen.queryAllByText(button).length > 0;
  };
  expect([await open(true), await open(false)]).toEqual([true, false]);
});
