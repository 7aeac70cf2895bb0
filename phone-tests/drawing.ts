import { readFileSync } from 'node:fs';
import { isAbsolute } from 'node:path';
import type { PathCommand } from 'opentype.js';

import { letters } from '../pictures/letters';
import { type Drawing, el, group, path, rect } from '../pictures/svg';

import { type Box, linesOf, scrolled, visibleIn } from './layout';
import { phone } from './phone';
import { type NativeView, placeLetters } from './textLines';

/** The pictures of the views by their addresses, as "data:…". */
type Pictures = Map<string, string>;

/** The address of the picture that a view shows. */
function addressOf({ type, props }: NativeView) {
  if (!/image/i.test(type)) return '';
  const source = [props.source ?? props.href].flat()[0] as string | { uri?: string } | undefined;
  return (typeof source === 'string' ? source : source?.uri) ?? '';
}

let clips = 0;
function clip(shape: string, ...inside: Drawing[]) {
  const id = `clip${(clips += 1)}`;
  return el('clipPath', { id }, path(shape)) + group({ clipPath: `url(#${id})` }, ...inside);
}

/** A rectangle with the round corners of a view. */
function outline({ style, width, height }: Box) {
  const corner = (name: 'TopLeft' | 'TopRight' | 'BottomRight' | 'BottomLeft') => {
    const radius = Number(style[`border${name}Radius`] ?? style.borderRadius ?? 0);
    return Math.min(radius, width / 2, height / 2);
  };
  const [a, b] = [corner('TopLeft'), corner('TopRight')];
  const [c, d] = [corner('BottomRight'), corner('BottomLeft')];
  return [
    `M${a} 0H${width - b}a${b} ${b} 0 0 1 ${b} ${b}V${height - c}a${c} ${c} 0 0 1 ${-c} ${c}`,
    `H${d}a${d} ${d} 0 0 1 ${-d} ${-d}V${a}a${a} ${a} 0 0 1 ${a} ${-a}Z`,
  ].join('');
}

function transformOf({ style, width, height, left, top }: Box) {
  const place = `translate(${left} ${top})`;
  if (!Array.isArray(style.transform)) return place;
  const partOf = (size: number, value: number | string) =>
    typeof value === 'string' && value.endsWith('%')
      ? (parseFloat(value) / 100) * size
      : Number(value);
  const words = String(style.transformOrigin ?? '');
  const [x, y = '50%'] = /^\S+ \S+$/.test(words) ? words.split(' ') : ['50%', undefined];
  const origin = [partOf(width, x ?? 0), partOf(height, words === 'bottom' ? '100%' : y)];
  const steps = (style.transform as object[]).flatMap(Object.entries).map(([name, value]) => {
    if (name === 'translateX') return `translate(${partOf(width, value)} 0)`;
    if (name === 'translateY') return `translate(0 ${partOf(height, value)})`;
    if (name === 'scaleX') return `scale(${value} 1)`;
    if (name === 'scaleY') return `scale(1 ${value})`;
    if (name === 'scale') return `scale(${value})`;
    const degrees = parseFloat(value) * (String(value).endsWith('rad') ? 180 / Math.PI : 1);
    return name.startsWith('rotate') ? `rotate(${degrees})` : '';
  });
  const [toX = 0, toY = 0] = origin;
  return [place, `translate(${toX} ${toY})`, ...steps, `translate(${-toX} ${-toY})`].join(' ');
}

/** The package's own function writes "-0.001" as "0", without a space before it. */
const toSvg = ({ type, ...place }: PathCommand) => {
  const { x1, y1, x2, y2, x, y } = place as Partial<Record<string, number>>;
  return type + [x1, y1, x2, y2, x, y].filter((value) => value !== undefined).join(' ');
};

/** Some native views get their colours as numbers: 0xAARRGGBB. */
const colorOf = (color: unknown) =>
  typeof color === 'number'
    ? `#${(color >>> 0)
        .toString(16)
        .padStart(8, '0')
        .replace(/(..)(.*)/, '$2$1')}`
    : String(color);

let filters = 0;
function filtered(filter: Drawing[], drawing: Drawing) {
  const id = `filter${(filters += 1)}`;
  const around = { x: '-50%', y: '-50%', width: '200%', height: '200%' };
  return el('filter', { id, ...around }, ...filter) + group({ filter: `url(#${id})` }, drawing);
}

function drawText(box: Box) {
  const { room, text } = linesOf(box);
  const { placeholderTextColor, value } = box.view.props;
  const isHint = box.view.type === 'TextInput' && !value;
  const isSingleField = box.view.type === 'TextInput' && text.lines.length === 1;
  const top = room.top + (isSingleField ? (room.height - text.height) / 2 : 0);
  return text.lines.flatMap((line) => {
    const share = { center: 0.5, right: 1 }[String(box.style.textAlign)] ?? 0;
    const start = room.left + (room.width - line.width) * share;
    const y = top + line.baseline;
    return line.pieces.map(({ text: words, run, x }) => {
      if (run.view) return '';
      const { color = 'black', textDecorationLine: decoration = 'none' } = run.style;
      const fill = String(isHint ? (placeholderTextColor ?? 'grey') : color);
      const placed = placeLetters(words, run);
      const shapes = placed.letters.flatMap((letter) =>
        letter.glyph.getPath(start + x + letter.x, y, run.size).commands.map(toSvg),
      );
      const lineY = decoration === 'underline' ? y + 2 : y - run.size * 0.28;
      return (
        path(shapes.join(''), { fill }) +
        (decoration === 'none' ? '' : rect(start + x, lineY, placed.width, 1, fill))
      );
    });
  });
}

const fits: Partial<Record<string, string>> = {
  contain: 'xMidYMid meet',
  center: 'xMidYMid meet',
  stretch: 'none',
  fill: 'none',
};

function drawPicture({ view, style, width, height }: Box, pictures: Pictures) {
  const { resizeMode, contentFit, tintColor = style.tintColor } = view.props;
  const preserveAspectRatio = fits[String(contentFit ?? resizeMode)] ?? 'xMidYMid slice';
  const href = pictures.get(addressOf(view));
  if (!href) return '';
  const drawn = el('image', { width, height, preserveAspectRatio, href });
  if (!tintColor) return drawn;
  const tint = [
    el('feFlood', { floodColor: colorOf(tintColor) }),
    el('feComposite', { in2: 'SourceAlpha', operator: 'in' }),
  ];
  return filtered(tint, drawn);
}

/** The views of an SVG have the names and attributes of its tags. */
function drawSvg(view: NativeView, pictures: Pictures): Drawing {
  const attributes = Object.fromEntries(
    Object.entries(view.props).filter(([, value]) => ['string', 'number'].includes(typeof value)),
  ) as Record<string, string>;
  const inside = view.children.map((child) => (child.type ? drawSvg(child, pictures) : ''));
  const href = pictures.get(addressOf(view));
  return el(view.type, { ...attributes, ...(href && { href }) }, ...inside);
}

/** Draws Apple's button without its logo, which may not be copied. */
const drawAppleButton = ({ view: { props }, width, height }: Box) =>
  rect(0, 0, width, height, { rx: Number(props.cornerRadius), fill: 'black' }) +
  letters(props.buttonType === 0 ? 'Sign in with Apple' : 'Sign up with Apple', {
    ...{ x: width / 2, y: height * 0.65, size: height * 0.43 },
    ...{ font: 'condensed', fill: 'white' },
  });

function drawBorder(box: Box) {
  const { style, width, height, border } = box;
  const [left, top, right, bottom] = border;
  const color = (side: 'Left' | 'Top' | 'Right' | 'Bottom') =>
    colorOf(style[`border${side}Color`] ?? style.borderColor ?? 'black');
  if (left && left === top && left === right && left === bottom) {
    const strokeDasharray = style.borderStyle === 'dashed' ? `${left * 3}` : undefined;
    const line = { fill: 'none', stroke: color('Left'), strokeWidth: 2 * left, strokeDasharray };
    return clip(outline(box), path(outline(box), line));
  }
  return [
    left && rect(0, 0, left, height, color('Left')),
    right && rect(width - right, 0, right, height, color('Right')),
    top && rect(0, 0, width, top, color('Top')),
    bottom && rect(0, height - bottom, width, bottom, color('Bottom')),
  ]
    .filter(Boolean)
    .join('');
}

function drawBackground(box: Box) {
  const { backgroundColor, shadowColor, shadowOpacity, shadowRadius = 3, shadowOffset } = box.style;
  if (!backgroundColor) return '';
  const drawn = path(outline(box), colorOf(backgroundColor));
  if (!shadowOpacity || !shadowColor) return drawn;
  const shadow = el('feDropShadow', {
    dx: 0,
    dy: shadowOffset?.height,
    stdDeviation: shadowRadius / 2,
    floodColor: colorOf(shadowColor),
    floodOpacity: Number(shadowOpacity),
  });
  return filtered([shadow], drawn);
}

function draw(box: Box, pictures: Pictures): Drawing {
  const { view, style, width, height } = box;
  const { type, props } = view;
  const isPicture = Boolean(addressOf(view));
  const { x = 0, y = 0 } = (props.contentOffset ?? {}) as { x?: number; y?: number };
  const inside = [
    ...(type === 'Text' || type === 'TextInput' ? drawText(box) : []),
    isPicture && drawPicture(box, pictures),
    type === 'svg' && drawSvg(view, pictures),
    /AppleAuth/.test(type) && drawAppleButton(box),
    /WebView|MapView|Camera|Video|Lottie|DatePicker/.test(type) &&
      rect(0, 0, width, height, '#bcc6dc') +
        letters(type, { x: width / 2, y: 20, size: 14, font: 'condensed', fill: 'black' }),
    group(
      { transform: `translate(${-x} ${-(scrolled.get(view) ?? y)})` },
      ...visibleIn(box).map((child) => draw(child, pictures)),
    ),
  ].filter(Boolean) as Drawing[];
  const isCut =
    ['hidden', 'scroll'].includes(String(style.overflow)) || isPicture || type === 'Text';
  return group(
    { transform: transformOf(box), opacity: Number(style.opacity ?? 1) },
    drawBackground(box),
    ...(isCut ? [clip(outline(box), ...inside)] : inside),
    type === 'Text' ? '' : drawBorder(box),
  );
}

const PIXELS_PER_POINT = 2;

/** Draws a laid-out screen as SVG. `download` gets pictures from the park. */
export async function drawScreen(screen: Box, download: (url: string) => Promise<string>) {
  const pictures: Pictures = new Map();
  const load = async (view: NativeView) => {
    const address = addressOf(view);
    if (address && !pictures.has(address)) {
      const isFile = isAbsolute(address);
      const type = /\.(\w+)$/.exec(address)?.[1]?.replace('jpg', 'jpeg');
      const file = () => `data:image/${type};base64,${readFileSync(address, 'base64')}`;
      pictures.set(address, isFile ? file() : await download(address));
    }
    for (const child of view.children) if (child.type) await load(child);
  };
  await load(screen.view);
  const { width, height } = screen;
  const size = { width: width * PIXELS_PER_POINT, height: height * PIXELS_PER_POINT };
  return el(
    'svg',
    { xmlns: 'http://www.w3.org/2000/svg', viewBox: `0 0 ${width} ${height}`, ...size },
    rect(0, 0, width, height, 'white'),
    draw(screen, pictures),
    // The island of newer iPhones, which covers what lies behind it
    phone.insets.top > 50 ? rect(width / 2 - 63, 11, 126, 37, { rx: 18 }) : '',
  );
}
