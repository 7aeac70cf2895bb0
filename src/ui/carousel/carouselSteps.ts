import { stepByReader } from '@/platform/keyControls';
import { speech } from '@/platform/speech';

type Carousel = {
  /** The item in front, starting at 0. */
  index: number;
  count: number;
  /** Stands between the two numbers, such as "of". */
  between: string;
  onMove: (index: number) => void;
};

/** Props of the view with the position. They let a phone's screen reader go to the other items. */
export function carouselSteps({ index, count, between, onMove }: Carousel) {
  const textOf = (place: number) => `${place + 1} ${between} ${count}`;
  return stepByReader(textOf(index), (step) => {
    const next = Math.min(Math.max(index + step, 0), count - 1);
    onMove(next);
    // An iPhone says the new value by itself.
    speech.sayOpened(textOf(next));
  });
}
