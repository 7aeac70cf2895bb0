import type { FitText } from './fittingText.types';

/** The smallest font size, as a part of the original size. */
const MIN_SCALE = 0.5;

type Sizes = { wanted: number; fitting: number };
const known = new WeakMap<HTMLElement, Sizes>();

/** `scrollWidth` is rounded, but a text that is too wide by a part of a point is cut, too. */
function isTooWide(text: HTMLElement) {
  const words = document.createRange();
  words.selectNodeContents(text);
  const room = text.getBoundingClientRect().width;
  return text.scrollWidth > text.clientWidth || words.getBoundingClientRect().width > room + 0.01;
}

const isCut = (text: HTMLElement) => isTooWide(text) || text.scrollHeight > text.clientHeight + 1;

function fit(text: HTMLElement) {
  const now = parseFloat(text.style.fontSize);
  const sizes = known.get(text);
  // If the size is not the one that was set here, the component has changed it.
  const wanted = sizes && sizes.fitting === now ? sizes.wanted : now;
  let fitting = wanted;
  text.style.fontSize = `${wanted}px`;
  while (isCut(text) && fitting > wanted * MIN_SCALE) {
    fitting = Math.round((fitting - 0.5) * 10) / 10;
    text.style.fontSize = `${fitting}px`;
  }
  known.set(text, { wanted, fitting });
}

export const fitText: FitText = (text) => {
  if (!(text instanceof HTMLElement)) return undefined;
  const observer = new ResizeObserver(() => fit(text));
  observer.observe(text);
  // The font may load after the text is drawn.
  void document.fonts?.ready.then(() => fit(text));
  return () => observer.disconnect();
};
