import { persistentStorage } from '@/core/storage/persistentStorage';

import { assembleTexts } from './assembleTexts';
import { danishTexts } from './danishTexts';
import { createGetText, getTextWithPlaceholder } from './getText';
import type { TextId } from './textIds';

const id = (text: string) => text as TextId;

test('a missing text shows its id, also when the id is the name of an inherited property', () => {
  const getText = createGetText({ Full: 'tekst', Empty: '' });
  expect(getText(id('Full'))).toBe('tekst');
  expect(getText(id('Empty'), 'other')).toBe('');
  expect(getText(id('Gone'), 'other')).toBe('other');
  expect(getText(id('Gone'))).toBe('[[Gone]]');
  expect(getText(id('constructor'))).toBe('[[constructor]]');
  expect(getText(undefined)).toBe('');
});

test('a value replaces every placeholder of its name and is not changed', () => {
  const getText = createGetText({ Hello: 'Hej {placeholder.name}, {placeholder.name}!' });
  expect(getTextWithPlaceholder(getText, id('Hello'), 'name', '$& Ida')).toBe(
    'Hej $& Ida, $& Ida!',
  );
});

test('the server’s texts replace the built-in texts, and the last group wins', () => {
  persistentStorage.language.set('da', true);
  const texts = assembleTexts([
    { id: '1', labels: { Cancel: 'først', Ok: '', AppOnly: 'en\\nto\\ntre', Unused: '' } },
    { id: '2', labels: { Cancel: 'sidst' } },
  ]);
  expect(texts).toMatchObject({
    Cancel: 'sidst',
    Ok: danishTexts.Ok,
    AppOnly: 'en\nto\ntre',
    Unused: '',
  });
});
