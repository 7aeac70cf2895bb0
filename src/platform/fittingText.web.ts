import type { FitText } from './fittingText.types';

const SMALLEST = 0.5;

type Sizes = { wanted: number; fitting: number };
const known = new WeakMap<HTMLElement, Sizes>();

const isCut = (text: HTMLElement) =>
  text.scrollWidth > text.clientWidth || text.scrollHeight > text.clientHeight + 1;

function fit(text: HTMLElement) {
  const now = parseFloat(text.style.fontSize);
  const sizes = known.get(text);
  // A size that is not the one found here is a new wish of the screen.
  const wanted = sizes && sizes.fitting === now ? sizes.wanted : now;
  let fitting = wanted;
  text.style.fontSize = `${wanted}px`;
  while (isCut(text) && fitting > wanted * SMALLEST) {
    fitting = Math.round((fitting - 0.5) * 10) / 10;
    text.style.fontSize = `${fitting}px`;
  }
  known.set(text, { wanted, fitting });
}

export const fitText: FitText = (text) => {
  if (!(text instanceof HTMLElement)) return undefined;
  const observer = new ResizeObserver(() => fit(text));
  observer.observe(text);
  // The typeface may arrive later than the text.
  void document.fonts?.ready.then(() => fit(text));
  return () => observer.disconnect();
};
