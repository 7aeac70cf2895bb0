// Draws the boxes that layout.cjs has laid out. Rough, but in the right places.
const { createCanvas, loadImage, Path2D } = require('@napi-rs/canvas');
const { readFileSync } = require('node:fs');

const { breakText, fitText, flatten, fontOf, metricsOf } = require('./layout.cjs');

const DENSITY = 2;
const pictures = new Map();
/** `fetchPicture` gets the bytes of a picture from the park, or nothing. */
const load = async (uri, fetchPicture) => {
  if (pictures.has(uri)) return;
  pictures.set(uri, null);
  try {
    const bytes = uri.startsWith('/') ? readFileSync(uri) : await fetchPicture(uri);
    if (bytes) pictures.set(uri, await loadImage(bytes));
  } catch {}
};

const sourceOf = ({ source, src }) => {
  const first = [source ?? src].flat()[0];
  return typeof first === 'string' ? first : first?.uri;
};

const radii = ({ style, width, height }) => {
  const most = Math.min(width, height) / 2;
  const of = (corner) => {
    const value = style[`border${corner}Radius`] ?? style.borderRadius ?? 0;
    return Math.min(typeof value === 'string' ? (parseFloat(value) / 100) * width : value, most);
  };
  return ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'].map(of);
};

const outline = (box) => {
  const path = new Path2D();
  path.roundRect(0, 0, box.width, box.height, radii(box));
  return path;
};

const angle = (value) => parseFloat(value) * (String(value).endsWith('rad') ? 1 : Math.PI / 180);

const transform = (pen, { style, width, height }) => {
  const [x = 'center', y = 'center'] = String(style.transformOrigin ?? 'center center').split(' ');
  const vertical = /top|bottom/.test(x) ? [y, x] : [x, y];
  const at = (word, size) =>
    ({ left: 0, top: 0, right: size, bottom: size, center: size / 2 })[word] ??
    (word.endsWith('%') ? (parseFloat(word) / 100) * size : parseFloat(word));
  const [originX, originY] = [at(vertical[0], width), at(vertical[1], height)];
  pen.translate(originX, originY);
  for (const step of Array.isArray(style.transform) ? style.transform : []) {
    const [[name, value]] = Object.entries(step);
    const size = (axis) =>
      typeof value === 'string' && value.endsWith('%') ? (parseFloat(value) / 100) * axis : value;
    if (name === 'translateX') pen.translate(size(width), 0);
    if (name === 'translateY') pen.translate(0, size(height));
    if (name === 'translate') pen.translate(...value);
    if (name === 'scale') pen.scale(value, value);
    if (name === 'scaleX') pen.scale(value, 1);
    if (name === 'scaleY') pen.scale(1, value);
    if (name.startsWith('rotate') && name !== 'rotateX' && name !== 'rotateY')
      pen.rotate(angle(value));
  }
  pen.translate(-originX, -originY);
};

const drawBorder = (pen, box) => {
  const { style, width, height, border } = box;
  const colorOf = (side) => style[`border${side}Color`] ?? style.borderColor ?? 'black';
  const [left, top, right, bottom] = border;
  if (left && left === top && top === right && right === bottom) {
    pen.strokeStyle = colorOf('');
    pen.lineWidth = left;
    if (style.borderStyle === 'dashed') pen.setLineDash([left * 3, left * 3]);
    const path = new Path2D();
    path.roundRect(
      left / 2,
      left / 2,
      width - left,
      height - left,
      radii(box).map((radius) => Math.max(0, radius - left / 2)),
    );
    pen.stroke(path);
    pen.setLineDash([]);
    return;
  }
  const fill = (side, ...area) => {
    pen.fillStyle = colorOf(side);
    pen.fillRect(...area);
  };
  if (left) fill('Left', 0, 0, left, height);
  if (right) fill('Right', width - right, 0, right, height);
  if (top) fill('Top', 0, 0, width, top);
  if (bottom) fill('Bottom', 0, height - bottom, width, bottom);
};

const drawLines = (pen, box, lines, color) => {
  const { style, width, border, padding } = box;
  const left = border[0] + padding[0];
  const room = width - left - border[2] - padding[2];
  const top = border[1] + padding[1];
  for (const line of lines) {
    const free = room - line.width;
    const start = { center: free / 2, right: free, end: free }[style.textAlign] ?? 0;
    for (const { text, run, x } of line.pieces) {
      if (run.attachment) continue;
      pen.font = run.font;
      pen.fillStyle = color ?? run.style.color ?? 'black';
      if (run.spacing) pen.letterSpacing = `${run.spacing}px`;
      pen.fillText(text.replace(/[\n\u00AD]/g, ''), left + start + x, top + line.baseline);
      pen.letterSpacing = '0px';
      if (/underline|line-through/.test(run.style.textDecorationLine)) {
        const up =
          run.style.textDecorationLine === 'underline' ? -2 : (run.style.fontSize ?? 14) * 0.28;
        pen.fillRect(
          left + start + x,
          top + line.baseline - up,
          pen.measureText(text.trimEnd()).width,
          1,
        );
      }
    }
  }
};

const drawText = (pen, box) => {
  const { width, height, border, padding } = box;
  const room = width - border[0] - border[2] - padding[0] - padding[2];
  const lines = fitText(box, room + 0.34, height - border[1] - border[3] - padding[1] - padding[3]);
  box.lines = lines;
  drawLines(pen, box, lines);
};

const drawField = (pen, box) => {
  const { style, props, height, border, padding } = box;
  const value = props.value ?? props.defaultValue;
  const font = fontOf(style);
  const run = {
    text:
      props.secureTextEntry && value ? '•'.repeat(value.length) : value || props.placeholder || '',
    font,
    spacing: 0,
    style,
    ...metricsOf(font),
  };
  const room = props.multiline ? box.width - padding[0] - padding[2] : Infinity;
  const lines = breakText([run], room);
  const free = height - border[1] - border[3] - padding[1] - padding[3] - lines.height;
  if (!props.multiline) for (const line of lines) line.baseline += free / 2;
  drawLines(pen, box, lines, value ? undefined : (props.placeholderTextColor ?? '#999'));
};

const drawPicture = (pen, box) => {
  const { props, style, width, height } = box;
  const uri = sourceOf(props);
  const picture = uri && pictures.get(uri);
  if (!width || !height) return;
  if (!picture) {
    if (!uri) return;
    pen.fillStyle = 'rgba(120,140,190,0.45)';
    pen.fillRect(0, 0, width, height);
    return;
  }
  const how = props.contentFit ?? props.resizeMode ?? style.resizeMode ?? 'cover';
  const [wide, high] = [width / picture.width, height / picture.height];
  const scale = {
    contain: Math.min(wide, high),
    cover: Math.max(wide, high),
    center: Math.min(1 / (props.source?.scale ?? 1), wide, high),
    none: 1,
  }[how];
  const size = scale ? [picture.width * scale, picture.height * scale] : [width, height];
  const place = { top: 0, bottom: 1, left: 0, right: 1 };
  const wanted = props.contentPosition;
  const part = (edges) =>
    typeof wanted === 'string'
      ? (edges
          .map((edge) => (wanted.includes(edge) ? place[edge] : undefined))
          .find((value) => value !== undefined) ?? 0.5)
      : wanted?.top === 0 && edges[0] === 'top'
        ? 0
        : 0.5;
  const area = [
    (width - size[0]) * part(['left', 'right']),
    (height - size[1]) * part(['top', 'bottom']),
    ...size,
  ];
  const tint = paint(props.tintColor ?? style.tintColor);
  pen.save();
  pen.beginPath();
  pen.rect(0, 0, width, height);
  pen.clip();
  if (tint) {
    const sheet = createCanvas(Math.ceil(width * DENSITY) || 1, Math.ceil(height * DENSITY) || 1);
    const ink = sheet.getContext('2d');
    ink.scale(DENSITY, DENSITY);
    ink.drawImage(picture, ...area);
    ink.globalCompositeOperation = 'source-in';
    ink.fillStyle = tint;
    ink.fillRect(0, 0, width, height);
    pen.drawImage(sheet, 0, 0, width, height);
  } else pen.drawImage(picture, ...area);
  pen.restore();
};

const paint = (value) => {
  if (value === undefined || value === null) return undefined;
  if (typeof value !== 'object')
    return typeof value === 'number'
      ? `#${(value >>> 0)
          .toString(16)
          .padStart(8, '0')
          .replace(/^(..)(.*)$/, '$2$1')}`
      : value;
  if (value.payload !== undefined) return paint(value.payload);
  return 'gray';
};

/** Paths, rectangles and circles of an SVG. */
const drawSvg = (pen, box) => {
  const { props, width, height } = box;
  pen.save();
  if (props.vbWidth) {
    const scale = Math.min(width / props.vbWidth, height / props.vbHeight);
    pen.translate((width - props.vbWidth * scale) / 2, (height - props.vbHeight * scale) / 2);
    pen.scale(scale, scale);
    pen.translate(-(props.minX ?? 0), -(props.minY ?? 0));
  }
  const clips = new Map();
  const shape = (fiber) => {
    const { d, x = 0, y = 0, cx, cy, r, width: wide, height: high, rx = 0 } = fiber.memoizedProps;
    if (d) return new Path2D(d);
    const path = new Path2D();
    if (fiber.type === 'RNSVGRect')
      path.roundRect(Number(x), Number(y), Number(wide), Number(high), Number(rx) || 0);
    if (fiber.type === 'RNSVGCircle') path.arc(Number(cx), Number(cy), Number(r), 0, 7);
    return path;
  };
  const visit = (first, color) => {
    for (let one = first; one; one = one.sibling) {
      const own = one.memoizedProps ?? {};
      if (typeof one.type !== 'string') {
        visit(one.child, color);
        continue;
      }
      if (one.type === 'RNSVGClipPath') {
        let inner = one.child;
        while (inner && typeof inner.type !== 'string') inner = inner.child;
        if (inner) clips.set(own.name, shape(inner));
        continue;
      }
      if (one.type === 'RNSVGDefs') continue;
      pen.save();
      const clip = clips.get(own.clipPath);
      if (clip) pen.clip(clip);
      if (own.matrix) pen.transform(...own.matrix);
      if (own.opacity !== undefined) pen.globalAlpha *= Number(own.opacity);
      const fill =
        own.propList?.includes('fill') || own.fill !== undefined ? paint(own.fill) : color;
      if (one.type === 'RNSVGGroup')
        visit(one.child, own.propList?.includes('fill') ? fill : color);
      else if (one.type === 'RNSVGImage') {
        drawPicture(pen, {
          props: { ...own, resizeMode: 'cover' },
          style: {},
          width: Number(own.width),
          height: Number(own.height),
        });
      } else {
        const path = shape(one);
        if (fill && fill !== 'none' && !(own.propList?.includes('fill') && own.fill == null)) {
          pen.fillStyle = fill;
          pen.fill(path, own.fillRule === 0 ? 'evenodd' : 'nonzero');
        }
        if (own.stroke) {
          pen.strokeStyle = paint(own.stroke);
          pen.lineWidth = Number(own.strokeWidth ?? 1);
          pen.stroke(path);
        }
      }
      pen.restore();
    }
  };
  visit(box.fiber.child, 'black');
  pen.restore();
};

const isHidden = ({ props, style }) =>
  props.activityState === 0 || style.display === 'none' || style.opacity === 0;

/** In a stack of opaque screens only the last one is seen. */
const shownOf = (box) => {
  const children = box.children.filter((child) => !isHidden(child));
  const isOpaque = ({ type, props }) =>
    type === 'RNSScreen' &&
    !/transparent/i.test(props.stackPresentation ?? '') &&
    box.type === 'RNSScreenStack';
  const first = children.findLastIndex(isOpaque);
  const order = (child) => child.style.zIndex ?? 0;
  return children.slice(Math.max(0, first)).sort((one, other) => order(one) - order(other));
};

const draw = (pen, box, offsets) => {
  const { type, style, props, width, height } = box;
  pen.save();
  pen.translate(box.left, box.top);
  if (style.transform) transform(pen, box);
  if (style.opacity !== undefined) pen.globalAlpha *= Number(style.opacity);
  const back = style.backgroundColor;
  if (back && back !== 'transparent' && !type.startsWith('RNSVGSvgView')) {
    pen.save();
    if (style.shadowOpacity && style.shadowColor) {
      pen.shadowColor =
        style.shadowColor === 'black'
          ? `rgba(0,0,0,${style.shadowOpacity})`
          : paint(style.shadowColor);
      pen.shadowBlur = (style.shadowRadius ?? 3) * DENSITY;
      pen.shadowOffsetY = (style.shadowOffset?.height ?? 0) * DENSITY;
    }
    pen.fillStyle = back;
    pen.fill(outline(box));
    pen.restore();
  }
  pen.save();
  if (
    style.overflow === 'hidden' ||
    style.overflow === 'scroll' ||
    type === 'Image' ||
    type === 'Text' ||
    type === 'ViewManagerAdapter_ExpoImage'
  )
    pen.clip(outline(box));
  if (type === 'Text') drawText(pen, box);
  else if (type === 'TextInput') drawField(pen, box);
  else if (type === 'Image' || type === 'ViewManagerAdapter_ExpoImage') drawPicture(pen, box);
  else if (type.startsWith('RNSVGSvgView')) drawSvg(pen, box);
  else if (type === 'ActivityIndicator') {
    pen.strokeStyle = props.color ?? 'gray';
    pen.lineWidth = 3;
    pen.beginPath();
    pen.arc(width / 2, height / 2, width / 2 - 3, 0, 5);
    pen.stroke();
  } else if (/WebView|MapView|Camera|Video|Lottie|DatePicker/.test(type)) {
    pen.fillStyle = 'rgba(120,140,190,0.35)';
    pen.fillRect(0, 0, width, height);
    pen.fillStyle = 'black';
    pen.font = '12px sans-serif';
    pen.fillText(type, 8, 16);
  }
  const offset = offsets.get(box);
  if (offset) pen.translate(-offset.x, -offset.y);
  for (const child of shownOf(box)) draw(pen, child, offsets);
  pen.restore();
  if (box.border.some(Boolean) && type !== 'Text') drawBorder(pen, box);
  pen.restore();
};

const addresses = (fiber, found = []) => {
  for (let one = fiber; one; one = one.sibling) {
    if (typeof one.type === 'string' && one.memoizedProps) {
      const uri = /Image/.test(one.type) && sourceOf(one.memoizedProps);
      if (uri) found.push(uri);
    }
    addresses(one.child, found);
  }
  return found;
};

exports.drawScreen = async ({ screen, hostRoot, offsets, fetchPicture }) => {
  for (const uri of new Set(addresses(hostRoot.child))) await load(uri, fetchPicture);
  const canvas = createCanvas(screen.width * DENSITY, screen.height * DENSITY);
  const pen = canvas.getContext('2d');
  pen.fillStyle = 'white';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.scale(DENSITY, DENSITY);
  draw(pen, screen, offsets);
  // The clock, the camera's hole and the bar at the lower edge.
  pen.fillStyle = 'rgba(255,0,0,0.5)';
  pen.fillRect(0, 47, 6, 0.5);
  pen.fillRect(0, screen.height - 34, 6, 0.5);
  return canvas.toBuffer('image/png');
};
