import { holdClock } from '@/app/testClock';
import { getScreen, openAs } from '@/app/testNavigation';
import { rawLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';

holdClock();

test.each([undefined, 'anna'])(
  'the link to the gifts leads people without the programme to its tab: %s',
  async (name) => {
    const app = await openAs(name);
    const follow = async () => {
      await app.send(rawLinkRequest('app:700'));
      await app.advance(1000);
    };
    // Loads the code of the screen, as the app does while it is idle.
    await follow();
    navigationService.popToTop();
    await app.advance(1000);
    expect(getScreen().name).toBe('HOME_SCENE');
    await follow();
    expect(getScreen().name).toBe('ZUL_HOME_SCENE');
  },
);
