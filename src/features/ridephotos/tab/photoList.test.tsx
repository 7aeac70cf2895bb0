import { act, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { danishTexts } from '@/core/language/danishTexts';
import { refreshRidePhotos } from '@/features/ridephotos/photos/refreshRidePhotos';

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
