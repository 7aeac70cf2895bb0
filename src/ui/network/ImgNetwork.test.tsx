import { fireEvent, render } from '@testing-library/react';

import { ImgNetwork } from './ImgNetwork';

test('a list reuses a picture: the old one disappears at once, and a known one appears at once', () => {
  const draw = (url: string) => <ImgNetwork url={url} transition={200} />;
  const { container, rerender } = render(draw('https://velora.test/a.jpg'));
  const picture = () => {
    const { src, style } = container.querySelector('img') as HTMLImageElement;
    return [src.slice(-5), style.opacity !== '0'];
  };
  const load = () => fireEvent.load(container.querySelector('img') as HTMLImageElement);
  expect(picture()).toEqual(['a.jpg', false]);
  load();
  expect(picture()).toEqual(['a.jpg', true]);
  rerender(draw('https://velora.test/b.jpg'));
  expect(picture()).toEqual(['b.jpg', false]);
  rerender(draw('https://velora.test/a.jpg'));
  expect(picture()).toEqual(['a.jpg', true]);
});

test('a picture that cannot be loaded is invisible, and the next one is not', () => {
  const { container, rerender } = render(<ImgNetwork url="https://velora.test/gone.jpg" />);
  const picture = () => container.querySelector('img') as HTMLImageElement;
  fireEvent.error(picture());
  expect(picture().style.visibility).toBe('hidden');
  rerender(<ImgNetwork url="https://velora.test/a.jpg" />);
  expect(picture().style.visibility).toBe('');
});
