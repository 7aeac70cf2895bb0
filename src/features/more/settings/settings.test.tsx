import { act, fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { isDev, isProduction } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';

import { SettingsScene } from './SettingsScene';

jest.mock('@/core/config/buildConfig', () => ({
  ...jest.requireActual('@/core/config/buildConfig'),
  isDev: jest.fn(),
  isProduction: jest.fn(),
}));

const language = 'LANGUAGE';
const forTesters = ['SERVER ENVIRONMENT', 'Pretend I’m in Velora', 'Lottie Test Scene'];
const forDevelopers = ['Server address', 'Fetch no new data'];

async function openSettings(build: string) {
  jest.mocked(isDev).mockReturnValue(build === 'development');
  jest.mocked(isProduction).mockReturnValue(build === 'production');
  const app = createTestApp({ language: 'en' });
  await act(async () => void app.render(<SettingsScene />));
}

test.each([
  ['development', [language, ...forTesters, ...forDevelopers]],
  ['staging', [language, ...forTesters]],
  // Links can open this page, so visitors must not see the tools.
  ['production', [language]],
])('a build for %s shows the settings for its users', async (build, expected) => {
  await openSettings(build);
  const all = [language, ...forTesters, ...forDevelopers];
  expect(all.filter((text) => screen.queryByText(text))).toEqual(expected);
});

test('a switch follows its stored value, also when something else changes it', async () => {
  const { useFakeLocation } = persistentStorage;
  await openSettings('staging');
  const control = screen.getByRole<HTMLInputElement>('switch', { name: 'Pretend I’m in Velora' });
  fireEvent.click(control);
  expect([useFakeLocation.get(), control.checked]).toEqual([true, true]);
  act(() => useFakeLocation.set(false));
  expect(control.checked).toBe(false);
});
