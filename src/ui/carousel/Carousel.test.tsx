import { act, fireEvent } from '@testing-library/react';
import { useState } from 'react';
import { Button as PlainButton } from 'react-native';

import { createTestApp } from '@/app/testApp';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';

import { Carousel } from './Carousel';
import { useFrontItem } from './useFrontItem';

// The window of the test has no width, and a carousel draws only the items near the visible part.
jest.mock('@/ui/theme/metrics', () => ({
  ...jest.requireActual('@/ui/theme/metrics'),
  DISPLAY_WIDTH: 390,
}));

const WIDTH = 300;
const keyOf = (name: string) => name;

/** A row of gifts, a button that uses the one in front, and a way to change the gifts. */
function Gifts({ onUse, next }: { onUse: (gift?: string) => void; next: string[] }) {
  const [gifts, setGifts] = useState(['Kakao', 'Mandler', 'Vafler', 'Is']);
  const front = useFrontItem(gifts, keyOf);
  return (
    <>
      <Carousel
        loops
        items={gifts}
        front={front}
        itemWidth={WIDTH}
        height={100}
        keyOf={keyOf}
        renderItem={(gift, _, isCopy) => (
          <ButtonWrapper aria-label={gift} aria-hidden={isCopy} testID="gift" />
        )}
      />
      <PlainButton title="Brug" onPress={() => onUse(front.item)} />
      <PlainButton title="Skift" onPress={() => setGifts(next)} />
    </>
  );
}

test.each([
  ['stays in front when another is used up', ['Kakao', 'Vafler', 'Is'], 'Vafler'],
  ['makes way for its neighbour when it is used up', ['Kakao', 'Mandler', 'Is'], 'Is'],
  ['stays in front when the others change places', ['Vafler', 'Is', 'Kakao', 'Mandler'], 'Vafler'],
  ['is alone when all others are gone', ['Vafler'], 'Vafler'],
])('the front gift %s', async (_, next, expected) => {
  const onUse = jest.fn();
  const screen = createTestApp().render(<Gifts onUse={onUse} next={next} />);
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

  // Two swipes from the first gift, which starts in the middle of the row.
  const tile = screen.getByRole('button', { name: 'Kakao' });
  let row: HTMLElement | null = tile;
  while (row && !/auto|scroll/.test(getComputedStyle(row).overflowX)) row = row.parentElement;
  const start = 50 * 4 * WIDTH;
  for (const scrollLeft of [start, start + WIDTH, start + 2 * WIDTH]) {
    await act(async () => {
      fireEvent.scroll(row!, { target: { scrollLeft } });
      await new Promise((resolve) => setTimeout(resolve, 20));
    });
  }
  press('Brug');
  expect(onUse).toHaveBeenLastCalledWith('Vafler');

  press('Skift');
  press('Brug');
  expect(onUse).toHaveBeenLastCalledWith(expected);
  const read = screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'));
  expect(read.filter(Boolean).sort()).toEqual([...next].sort());
});
