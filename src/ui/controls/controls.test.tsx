import { act, fireEvent } from '@testing-library/react';
import { createRef } from 'react';

import { createTestApp } from '@/app/testApp';

import { SwipeButton, type SwipeButtonHandle } from './SwipeButton';
import { SwitchSelector, type SwitchSelectorHandle } from './SwitchSelector';

const pause = (time: number) => act(() => new Promise((resolve) => setTimeout(resolve, time)));

function openSwipe() {
  const onSuccess = jest.fn();
  const ref = createRef<SwipeButtonHandle>();
  const screen = createTestApp().render(
    <SwipeButton
      ref={ref}
      aria-label="Brug billet"
      startPosition={5}
      endPosition={255}
      onSuccess={onSuccess}
    />,
  );
  const thumb = screen.getByRole('button', { name: 'Brug billet' });
  let time = 0;
  const place = () => parseFloat(thumb.style.transform.slice('translateX('.length));
  const point = (type: 'mouseDown' | 'mouseMove' | 'mouseUp', x: number) => {
    const event = new MouseEvent(type.toLowerCase(), {
      bubbles: true,
      cancelable: true,
      buttons: 1,
    });
    // Two moves in the same millisecond would count as one.
    time += 10;
    Object.defineProperties(event, {
      pageX: { value: x },
      pageY: { value: 0 },
      timeStamp: { value: time },
    });
    fireEvent(thumb, event);
  };
  const drag = (...way: number[]) => {
    point('mouseDown', 20);
    way.forEach((dx) => point('mouseMove', 20 + dx));
    const during = place();
    point('mouseUp', 20 + (way.at(-1) ?? 0));
    return during;
  };
  return { thumb, onSuccess, ref, place, drag };
}

test.each([
  ['a touch', [3], 0, 0],
  ['less than half way', [50, 100], 100, 0],
  ['nearly to the end', [100, 240], 240, 0],
  ['to the end', [100, 251], 251, 1],
  ['beyond the end', [100, 250, 300], 250, 1],
])('a thumb that is dragged %s', async (_, way, during, successes) => {
  const { drag, place, onSuccess } = openSwipe();
  expect(drag(...way)).toBe(during);
  expect(onSuccess).toHaveBeenCalledTimes(successes);
  await pause(300);
  expect(place()).toBe(successes ? during : 0);
});

test('the swipe button also works without dragging, but only once until it is reset', () => {
  const { thumb, onSuccess, ref } = openSwipe();
  fireEvent.click(thumb, { detail: 1 });
  expect(onSuccess).not.toHaveBeenCalled();
  fireEvent.keyDown(thumb, { key: 'Enter' });
  fireEvent.keyDown(thumb, { key: 'Enter' });
  expect(onSuccess).toHaveBeenCalledTimes(1);
  act(() => ref.current?.reset());
  fireEvent.click(thumb, { detail: 0 });
  expect(onSuccess).toHaveBeenCalledTimes(2);
});

test('a segmented switch reports choices of the user, but not changes by code', () => {
  const onPress = jest.fn();
  const ref = createRef<SwitchSelectorHandle>();
  const options = ['ENTRÉ', 'TURE', 'TURPAS'].map((label) => ({ label, value: label.length }));
  const screen = createTestApp().render(
    <SwitchSelector ref={ref} options={options} initialIndex={1} onPress={onPress} />,
  );
  const chosen = () => screen.getByRole('radio', { checked: true }).textContent;
  expect(chosen()).toBe('TURE');
  act(() => ref.current?.toggleItem(2));
  expect(chosen()).toBe('TURPAS');
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('radio', { name: 'ENTRÉ' }));
  act(() => ref.current?.toggleItem(2, true));
  expect(onPress.mock.calls).toEqual([
    [5, 0],
    [6, 2],
  ]);
});
