import { act, fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { recordCall, recordedCalls } from '@/platform/recordedCalls';
import { Group } from '@/ui/layout/Group';

import { Button } from './Button';
import { ButtonShy } from './ButtonShy';

const cta = { CTAname: 'Save and send' };

test.each([
  ['a button', <Button onPress={press} trackValues={cta} title="Gem" />, ['CTA clicked', 'press']],
  [
    'a shy one',
    <ButtonShy onPress={press} trackValues={cta} title="Gem" />,
    ['CTA clicked', 'press'],
  ],
  ['no values', <Button onPress={press} trackValues={{}} title="Gem" />, ['press']],
  ['a disabled one', <Button disabled onPress={press} trackValues={cta} title="Gem" />, []],
])('%s tracks a press before it handles it', async (_, button, expected) => {
  createTestApp().render(button);
  await act(async () => void fireEvent.click(screen.getByText(/gem/i)));
  const order = recordedCalls.map(({ name, args }) => (name === 'press' ? name : args[0]));
  expect(order).toEqual(expected);
});

function press() {
  recordCall('press');
}

test('buttons in a group have gaps, even if a button between them is missing', () => {
  const titles = ['To', 'Tre'];
  createTestApp().render(
    <Group>
      {null}
      <Button onPress={press} title="En" />
      {false}
      {titles.map((title) => (
        <Button key={title} onPress={press} title={title} />
      ))}
    </Group>,
  );
  const margins = screen
    .getAllByRole('button')
    .map((button) => button.parentElement?.style.marginTop);
  expect(margins).toEqual(['0px', '10px', '10px']);
});
