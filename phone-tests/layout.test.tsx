import { createLayout } from './layout';
import { findFaults } from './layoutFaults';
import { logIn, openPhone } from './openPhone';

/** Links to screens, and buttons on them. */
const visit = [
  ['app:200'],
  ['app:202', /^brasserie/i],
  ['app:203', /^the comet/i],
  ['app:204', /^entry/i, /^day ticket/i],
  ['app:204', /^season card/i],
  ['app:503'],
  ['app:504'],
  ['app:505'],
  ['app:506', /^[^,]*card, signe/i],
];

test('pictures and texts fill their boxes', async () => {
  const { screen, tellSizes } = await createLayout();
  const app = await openPhone(tellSizes);
  await logIn(app);
  const faults = new Set<string>();
  const look = () => findFaults(screen()).forEach((fault) => faults.add(fault));
  for (const [link, ...buttons] of visit) {
    await app.followLink(`vuruzaziv://${link}`);
    look();
    for (const button of buttons) {
      await app.press(button);
      look();
    }
  }
  expect([...faults]).toEqual([]);
});
