import assert from 'node:assert/strict';

import { appTest, eventually } from './appTest';
import { holdBeforeCamera } from './holdBeforeCamera';
import { button, field, sees } from './onPage';

appTest('a visitor logs in, scans a ride photo and saves it', async ({ open }) => {
  const { page, park, calls, errors } = await open({ path: '/?link=app:650' });
  await sees(page, 'Gem dine turfotos');
  await button(page, 'Log ind').click();
  await button(page, 'Log ind med e-mail').click();
  await field(page, 'E-mail').fill('anna@velora.test');
  await field(page, 'Adgangskode').fill('lanterne1');
  await button(page, 'Log ind').click();
  await sees(page, /^Scan koden ved udgangen/);

  await holdBeforeCamera(page, 'https://velora.test/turfoto?ID=FALK-1');
  await button(page, 'Scan turfoto').click();
  await sees(page, 'døgn tilbage');

  const saved = async () =>
    (await calls()).filter(({ name }) => name === 'files.saveFileToCameraRoll').length;
  const fetched = () => park.log.filter(({ path }) => path.endsWith('coaster-photo.jpg')).length;
  const save = async (times: number) => {
    await button(page, /^Gem$/).click();
    await sees(page, 'Gemt');
    await button(page, 'Ok').click();
    await eventually(async () => assert.equal(await saved(), times));
  };
  await save(1);
  const before = fetched();
  await save(2);
  assert.equal(fetched(), before);
  assert.deepEqual(errors, []);
});
