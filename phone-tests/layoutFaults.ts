import { type Box, linesOf, visibleBoxes } from './layout';

/** Smaller letters are hard to read. */
const SMALLEST_SCALE = 0.7;

const isPart = (size: unknown) => typeof size === 'string' && /[1-9].*%$/.test(size);

/**
 * In a view with padding, phones take the "%" of a child with `position: 'absolute'` from the room
 * inside the padding, browsers from the whole view.
 */
function isOff({ style, parent }: Box) {
  if (style.position !== 'absolute' || !parent) return false;
  const { left, right, width, top, bottom, height } = style;
  const [start, above, end, below] = parent.padding;
  return (
    (start + end > 0 && [left, right, width].some(isPart)) ||
    (above + below > 0 && [top, bottom, height].some(isPart))
  );
}

function textFault(box: Box) {
  const { room, text } = linesOf(box);
  const words = text.lines.map(({ pieces }) => pieces.map((piece) => piece.text).join(''));
  const [left, , right] = box.padding;
  const fault =
    // Android shrinks a text as if it had no padding, and then leaves out its last word.
    (Boolean(box.view.props.adjustsFontSizeToFit) && left + right > 0 && 'shrinks with padding') ||
    (text.scale < SMALLEST_SCALE && `shrunk to ${text.scale.toFixed(2)}`) ||
    (text.fault === 'broken within a word' && text.fault) ||
    (text.lines.length > 1 && text.height > room.height + 0.1 && 'higher than its box');
  return fault ? `${fault}: ${words.join(' / ')}` : [];
}

/** The names of the components around a view, the nearest first. */
function owners({ view }: Box) {
  const names: string[] = [];
  type Part = { type?: { name?: string; displayName?: string }; return?: Part } | undefined;
  for (let part = view.internalInstanceHandle as Part; part; part = part.return) {
    const name = part.type?.displayName ?? part.type?.name;
    if (name && !/^(Img|View|Component|.*Picture|Animated.*)$/.test(name)) names.push(name);
  }
  return names.slice(0, 2).join(' in ');
}

/** What looks wrong on phones only, or is hard to read. */
export const findFaults = (screen: Box) =>
  visibleBoxes(screen).flatMap((box) =>
    [
      isOff(box) ? `% without the padding: ${owners(box)}` : [],
      box.view.type === 'Text' && box.width > 0 ? textFault(box) : [],
    ].flat(),
  );
