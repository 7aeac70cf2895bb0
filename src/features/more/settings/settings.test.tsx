import { act, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { isDev, isProduction } from '@/core/config/buildConfig';

import { SettingsScene } from './SettingsScene';

jest.mock('@/core/config/buildConfig', () => ({
  ...jest.requireActual('@/core/config/buildConfig'),
  isDev: jest.fn(() => true),
  isProduction: jest.fn(() => false),
}));

const language = 'LANGUAGE';
const forTesters = ['SERVER ENVIRONMENT', 'Pretend I’m in Velora', 'Lottie Test Scene'];
const forDevelopers = ['Server address', 'Fetch no new data'];

test.each([
  ['development', [language, ...forTesters, ...forDevelopers]],
  ['staging', [language, ...forTesters]],
  // Links can open this page, so visitors must not see the tools.
  ['production', [language]],
])('a build for %s shows the settings for its users', async (build, expected) => {
  jest.mocked(isDev).mockReturnValue(build === 'development');
  jest.mocked(isProduction).mockReturnValue(build === 'production');
  const app = createTestApp({ language: 'en' });
  await act(async () => void app.render(<SettingsScene />));
  const all = [language, ...forTesters, ...forDevelopers];
  expect(all.filter((text) => screen.queryByText(text))).toEqual(expected);
});
