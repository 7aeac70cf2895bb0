import { render } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';

import { holdClock } from '@/app/testClock';
import { persistentStorage } from '@/core/storage/persistentStorage';

import { getLocalizedImage, getProgram, images, localizedImages, programImages } from './images';
import { Img } from './Img';

holdClock();

const sizeOf = (props: ComponentProps<typeof Img>) => {
  const { container } = render(<Img {...props} />);
  const { width, height } = getComputedStyle(container.firstElementChild ?? container);
  return [width, height];
};

test.each<[string, ComponentProps<typeof Img>, [string, string]]>([
  ['its design size', { imageConfig: images.gallery }, ['32px', '32px']],
  [
    'a wanted width in proportion',
    { imageConfig: images.loadingLogo, width: 330 },
    ['330px', '91px'],
  ],
  [
    'the size of its style before the computed one',
    { imageConfig: images.gallery, width: 100, style: { width: 50 } },
    ['50px', '100px'],
  ],
])('the size of a picture is %s', (_, props, size) => {
  expect(sizeOf(props)).toEqual(size);
});

test('without a size, the style of the caller sets it', () => {
  const caller = { imageConfig: images.bgTileLight, style: { width: 20, height: 30 } };
  expect(sizeOf({ ...caller, width: 100 })).toEqual(['20px', '30px']);
});

test('a missing picture renders nothing, not even its children', () => {
  const { container } = render(
    <Img imageConfig={{ image: null, width: 10, height: 10 }}>
      <Text>Over the picture</Text>
    </Img>,
  );
  expect(container.innerHTML).toBe('');
});

test('gold overrides another tint', () => {
  const { container } = render(<Img imageConfig={images.user} gold tintColor="#ff0000" />);
  expect(container.querySelector('feFlood')?.getAttribute('flood-color')).toBe('#AD9260');
});

test('the calendar page and the language are read at every call', async () => {
  jest.setSystemTime(new Date(2026, 6, 31, 23, 59));
  expect(getProgram()).toBe(programImages[30]);
  jest.setSystemTime(new Date(2026, 7, 1, 0, 1));
  expect(getProgram()).toBe(programImages[0]);

  for (const language of ['en', 'da'] as const) {
    persistentStorage.language.set(language);
    expect(getLocalizedImage('iconOr')).toBe(localizedImages[language].iconOr);
  }
});
