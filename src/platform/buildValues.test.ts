import { readFileSync } from 'node:fs';

import { describeSettings, readBuildValues } from './buildValues';

const production = {
  VELORA_ENVIRONMENT: 'production',
  VELORA_SERVER: 'https://app.velora.test',
  VELORA_BUILD_NUMBER: '7',
  VELORA_CARD_TOKENS_GUARD: 'guard',
  VELORA_LINK_ORIGINS: 'https://www.velora.test, https://velora.test',
  VELORA_DYNAMIC_LINK_ORIGINS: 'https://link.velora.test',
  VELORA_IN_APP_BROWSER_HOSTS: 'velora.test',
  VELORA_GOOGLE_MAPS_KEY: 'maps',
  VELORA_APP_STORE_PAGE: 'itms-apps://apps.apple.com/app/id1',
  VELORA_BUSINESS_CLUB_PAGE: 'https://club.velora.test',
  VELORA_TABLE_BOOKING_EMAIL: 'tables@velora.test',
  VELORA_PROGRAMME_PAGE: 'https://www.velora.test/program',
  VELORA_PROGRAMME_PAGE_ENGLISH: 'https://www.velora.test/en/programme',
  VELORA_TABLE_BOOKING_SERVICE: 'https://tables.test',
  VELORA_DYNAMIC_LINK_RESOLVER: 'https://links.test/resolve',
  VELORA_FACEBOOK_PAGE: 'https://facebook.test',
  VELORA_YOUTUBE_PAGE: 'https://youtube.test',
  VELORA_INSTAGRAM_PAGE: 'https://instagram.test',
};

test('a production build gets its own values, without keys of the native projects and other servers', () => {
  const { values } = readBuildValues(
    { ...production, VELORA_SERVER_QA: 'https://qa.velora.test' },
    true,
  );
  expect(values).toMatchObject({
    SERVER: 'https://app.velora.test',
    LINK_ORIGINS: ['https://www.velora.test', 'https://velora.test'],
    GOOGLE_MAPS: true,
    FIREBASE: false,
    SERVER_QA: '',
  });
  expect(values).not.toHaveProperty('GOOGLE_MAPS_KEY');
});

test.each([
  ['no card key', { ...production, VELORA_CARD_TOKENS_GUARD: '' }, 'CARD_TOKENS_GUARD is missing'],
  [
    'no booking service',
    { ...production, VELORA_TABLE_BOOKING_SERVICE: '' },
    'TABLE_BOOKING_SERVICE is missing',
  ],
  [
    "development's card key",
    { ...production, VELORA_CARD_TOKENS_GUARD: 'development-only-key' },
    'CARD_TOKENS_GUARD still has its development value',
  ],
  [
    'Facebook without its client token',
    { VELORA_FACEBOOK_APP_ID: '1' },
    'FACEBOOK_CLIENT_TOKEN is missing',
  ],
  ['Firebase for Android alone', { VELORA_FIREBASE_ANDROID: 'a.json' }, 'FIREBASE_IOS is missing'],
  ['a staging build without a server', { VELORA_ENVIRONMENT: 'staging' }, 'SERVER is missing'],
  ['a server with a path', { VELORA_SERVER: 'https://app.velora.test/' }, 'SERVER cannot be'],
  [
    'a site that ends with a slash',
    { VELORA_LINK_ORIGINS: 'https://a.test, https://b.test/' },
    'LINK_ORIGINS cannot be "https://b.test/"',
  ],
  [
    'a host with a protocol',
    { VELORA_IN_APP_BROWSER_HOSTS: 'a.test,https://b.test' },
    'IN_APP_BROWSER_HOSTS cannot be "https://b.test"',
  ],
  [
    'a production server without encryption',
    { ...production, VELORA_SERVER: 'http://app.velora.test' },
    'SERVER must start with https:',
  ],
  ['a misspelt environment', { VELORA_ENVIRONMENT: 'prod' }, 'ENVIRONMENT cannot be'],
])('refuses %s', (_, env, reason) => {
  expect(() => readBuildValues(env)).toThrow(`VELORA_${reason}`);
});

test('.env.example is up to date (npx tsx scripts/envExample.ts writes it)', () => {
  expect(readFileSync('.env.example', 'utf8')).toBe(describeSettings());
});
