import { appTest } from './appTest';
import { loggedInAs } from './openApp';

appTest(
  'a slow phone shows a lazily loaded screen even while an animation runs',
  async ({ open }) => {
    const { page, context } = await open({ path: '/?link=app:500', stored: loggedInAs('anna') });
    const session = await context.newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: 6 });
    await page.getByText('Anna Lund').waitFor({ timeout: 60_000 });
  },
);
