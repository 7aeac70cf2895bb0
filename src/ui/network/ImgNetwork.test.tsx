import { act, fireEvent, render } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { appStateService } from '@/platform/appStateService';

import { ImgNetwork } from './ImgNetwork';

holdClock();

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

test('a picture that fails is loaded again, less and less often, and when the visitor returns', async () => {
  const { container, rerender } = render(<ImgNetwork url="https://velora.test/lost.jpg" />);
  const picture = () => container.querySelector('img') as HTMLImageElement;
  const isHidden = () => picture().style.visibility === 'hidden';
  /** Lets all requests fail, and returns their number. */
  const failFor = async (seconds: number) => {
    let failures = 0;
    for (let second = 0; second < seconds; second += 1) {
      if (!isHidden()) failures += 1;
      if (!isHidden()) fireEvent.error(picture());
      await advanceClock(1000);
    }
    return failures;
  };
  const counts = [await failFor(6), await failFor(10), await failFor(600)];
  expect(counts).toEqual([2, 1, 4]);

  appStateService.handleAppStateChange('background');
  await act(async () => appStateService.handleAppStateChange('active'));
  expect(await failFor(10)).toBe(1);

  // The visitor scrolls on, and the list uses the view for another picture.
  const lost = picture();
  rerender(<ImgNetwork url="https://velora.test/other.jpg" />);
  await advanceClock(3_600_000);
  expect([lost.style.visibility, picture().style.visibility]).toEqual(['hidden', '']);
});
