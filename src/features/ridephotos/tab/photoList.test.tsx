import { act, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { getScreen, logInAs, openAs } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { refreshRidePhotos } from '@/features/ridephotos/photos/refreshRidePhotos';
import { ridePhotosSelector } from '@/features/ridephotos/ridePhotosSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

import { danishLabels } from '../../../../park-server/texts/danishLabels';

import { PhotoList } from './PhotoList';

holdClock();

test('a member whose photos have not loaded is not told how to get the first one', async () => {
  const app = createTestApp({ labels: danishLabels });
  await app.logIn('anna');
  app.render(<PhotoList />);
  const howTo = danishLabels.AppRidePhotosGalleryEmptyQRDecription;
  screen.getByText(danishTexts.RidePhotosNotLoaded);
  expect(screen.queryByText(howTo)).toBeNull();
  await act(() => app.run(refreshRidePhotos));
  screen.getByText(howTo);
});

test('photos that an expired login could not load are there after the next login', async () => {
  const app = await openAs('signe');
  app.park.accounts.endLogins(app.park.accounts.find('signe@velora.test')!);
  await app.send(appLinkRequest(scenes.getMitVeloraScene('tourPhotos')));
  await app.advance();
  expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
  await app.send(logInAs('signe'));
  await app.advance();
  expect(getScreen().name).toBe('MIT_VELORA_SCENE');
  expect(screen.queryByText(danishTexts.RidePhotosNotLoaded)).toBeNull();
  expect(ridePhotosSelector.ridePhotos(app.store.getState())).not.toEqual([]);
});
