// Lays out the host tree of the test renderer as a phone does: with Yoga, and with the app's typefaces.
const { createCanvas, GlobalFonts } = require('@napi-rs/canvas');

const google = (family, face) =>
  require
    .resolve(`@expo-google-fonts/${family}/package.json`)
    .replace(
      'package.json',
      `${face}/${{ 'playfair-display': 'PlayfairDisplay', gelasio: 'Gelasio' }[family]}_${face}.ttf`,
    );
const barlow = (face) => `${__dirname}/../../assets/fonts/BarlowCondensed_${face}.ttf`;
const playfair = (face) => google('playfair-display', face);
const files = {
  'DomaineDisplay-Black': playfair('900Black'),
  'DomaineDisplay-BlackItalic': playfair('900Black_Italic'),
  DomaineDisplay_BlackItalic: playfair('900Black_Italic'),
  velora: playfair('900Black_Italic'),
  'HeroicCondensed-Bold': barlow('700Bold'),
  HeroicCondensed_Bold: barlow('700Bold'),
  'HeroicCondensed-BoldOblique': barlow('700Bold_Italic'),
  HeroicCondensed_BoldOblique: barlow('700Bold_Italic'),
  'HeroicCondensed-Medium': barlow('500Medium'),
  'HeroicCondensed-Regular': barlow('400Regular'),
  'HeroicCondensed-RegularOblique': barlow('400Regular_Italic'),
  HeroicCondensed_RegularOblique: barlow('400Regular_Italic'),
  Georgia: google('gelasio', '400Regular'),
  Georgia_bold: google('gelasio', '700Bold'),
  Georgia_Italic: google('gelasio', '400Regular_Italic'),
  Georgia_BoldItalic: google('gelasio', '700Bold_Italic'),
};
for (const [name, file] of Object.entries(files)) {
  if (!GlobalFonts.registerFromPath(file, name)) throw new Error(`No typeface ${file}`);
}

const SCALE = 3;
const insetTop = Number(process.env.PHONE_SIZE?.split('x')[2] || 47);
const isAndroid = process.env.PHONE === 'Android';
const pen = createCanvas(10, 10).getContext('2d');

const flatten = (style) => {
  if (!style) return {};
  return Array.isArray(style) ? Object.assign({}, ...style.map(flatten)) : style;
};

// ---------------------------------------------------------------------------------- Texts

const fontOf = (style) => {
  let family = style.fontFamily ?? 'sans-serif';
  const isBold = style.fontWeight === 'bold' || Number(style.fontWeight) >= 600;
  if (family === 'Georgia') {
    const italic = style.fontStyle === 'italic';
    family = isBold
      ? italic
        ? 'Georgia_BoldItalic'
        : 'Georgia_bold'
      : italic
        ? 'Georgia_Italic'
        : family;
  }
  const weight = family === 'sans-serif' && isBold ? 'bold ' : '';
  return `${weight}${style.fontSize ?? 14}px "${family}"`;
};

const metrics = new Map();
const metricsOf = (font) => {
  if (!metrics.has(font)) {
    pen.font = font;
    const { fontBoundingBoxAscent: ascent, fontBoundingBoxDescent: descent } = pen.measureText('x');
    metrics.set(font, { ascent, descent });
  }
  return metrics.get(font);
};

const widths = new Map();
const widthOf = (text, { font, spacing }) => {
  const key = font + text;
  if (!widths.has(key)) {
    pen.font = font;
    widths.set(key, pen.measureText(text).width);
  }
  return widths.get(key) + spacing * text.length;
};

const cased = (text, how) =>
  how === 'uppercase' ? text.toUpperCase() : how === 'lowercase' ? text.toLowerCase() : text;

/** The parts of a text with their own styles. */
function runsOf(fiber, inherited, scale = 1) {
  const runs = [];
  const visit = (item, style) => {
    for (let child = item; child; child = child.sibling) {
      if (child.tag === 6) runs.push({ text: child.memoizedProps, style });
      else if (typeof child.type === 'string') {
        const own = { ...style, ...flatten(child.memoizedProps.style) };
        const { children } = child.memoizedProps;
        if (typeof children === 'string' || typeof children === 'number')
          runs.push({ text: String(children), style: own });
        else if (child.type === 'Text') visit(child.child, own);
        else
          runs.push({ text: '\uFFFC', style: own, attachment: flatten(child.memoizedProps.style) });
      } else visit(child.child, style);
    }
  };
  const { children } = fiber.memoizedProps;
  if (typeof children === 'string' || typeof children === 'number')
    runs.push({ text: String(children), style: inherited });
  else visit(fiber.child, inherited);
  return runs.map(({ text, style, attachment }) => {
    const font = fontOf({ ...style, fontSize: (style.fontSize ?? 14) * scale });
    return {
      text: cased(text, style.textTransform),
      style,
      font,
      attachment,
      spacing: style.letterSpacing ?? 0,
      lineHeight: style.lineHeight,
      ...metricsOf(font),
    };
  });
}

/** Breaks a text into lines. Each line has pieces with their places. */
function breakText(runs, room, maxLines = 0) {
  const lines = [];
  let line;
  const start = () => lines.push((line = { pieces: [], width: 0, full: 0 }));
  const add = (text, run, width) => {
    const last = line.pieces.at(-1);
    if (last?.run === run) last.text += text;
    else line.pieces.push({ text, run, x: line.full });
    line.full += width;
    if (text.trim()) line.width = line.full - (widthOf(text, run) - widthOf(text.trimEnd(), run));
  };
  start();
  // Words may consist of parts with different styles.
  const words = [[]];
  for (const run of runs) {
    for (const part of run.text.match(
      /\n|(?:[^\s\-–—\u00AD\u200B]|[\u00A0\u202F])*(?:[\-–—\u200B]+|[^\S\n\u00A0\u202F]+|\u00AD)?/gu,
    ) ?? []) {
      if (!part) continue;
      if (part === '\n') {
        words.push([{ text: part, run }], []);
        continue;
      }
      words.at(-1).push({ text: part, run });
      if (/[\s\-–—\u200B\u00AD]$/u.test(part) && !/[\u00A0\u202F]$/.test(part)) words.push([]);
    }
  }
  const sizeOf = ({ text, run }) =>
    run.attachment ? (run.attachment.width ?? 0) : widthOf(text, run);
  for (const word of words) {
    if (!word.length) continue;
    if (word[0]?.text === '\n') {
      line.ended = true;
      start();
      continue;
    }
    const visible = word.reduce(
      (sum, part) => sum + sizeOf({ ...part, text: part.text.trimEnd() }),
      0,
    );
    if (line.full > 0 && line.full + visible > room + 0.01) start();
    for (const part of word) {
      if (visible <= room + 0.01) {
        add(part.text, part.run, sizeOf(part));
        continue;
      }
      lines.isBroken = true;
      for (const letter of part.text) {
        const width = widthOf(letter, part.run);
        if (line.full > 0 && line.full + width > room + 0.01) start();
        add(letter, part.run, width);
      }
    }
  }
  if (lines.length > 1 && !line.pieces.length && !lines.at(-2).ended) lines.pop();
  const shown = maxLines && lines.length > maxLines ? lines.slice(0, maxLines) : lines;
  if (shown !== lines) {
    shown.isCut = true;
    const last = shown.at(-1);
    const piece = last.pieces.at(-1);
    if (piece) {
      while (piece.text && piece.x + widthOf(`${piece.text.trimEnd()}…`, piece.run) > room)
        piece.text = piece.text.slice(0, -1);
      piece.text = `${piece.text.trimEnd()}…`;
      last.width = piece.x + widthOf(piece.text, piece.run);
    }
  }
  // A space at the end of the last line counts, as the app's titles made of single words need.
  const end = shown.at(-1);
  if (shown === lines && end.full <= room) end.width = end.full;
  let top = 0;
  for (const one of shown) {
    const parts = one.pieces.length ? one.pieces.map(({ run }) => run) : runs.slice(-1);
    const ascent = Math.max(0, ...parts.map((run) => run.attachment?.height ?? run.ascent));
    const descent = Math.max(0, ...parts.map((run) => run.descent));
    const lineHeight = Math.max(0, ...parts.map((run) => run.lineHeight ?? 0));
    const natural = ascent + descent;
    one.top = top;
    one.height = lineHeight || natural;
    // iPhones put the letters on the line's lower edge, and centre them only in higher lines. Android
    // always centres them (CustomLineHeightSpan.kt).
    const extra = one.height - natural;
    one.baseline = top + one.height - descent - (isAndroid ? extra : Math.max(0, extra)) / 2;
    top += one.height;
  }
  shown.height = top;
  shown.width = Math.max(0, ...shown.map((one) => one.width));
  shown.isBroken = lines.isBroken;
  return shown;
}

/** With `adjustsFontSizeToFit`, phones take the largest size with which the text fits. */
function fitText(box, room, height) {
  const { numberOfLines, adjustsFontSizeToFit, minimumFontScale = 0.3 } = box.props;
  let lines;
  for (let scale = 1; scale >= minimumFontScale; scale -= 0.02) {
    lines = breakText(runsOf(box.fiber, box.style, scale), room, numberOfLines);
    lines.scale = scale;
    if (!adjustsFontSizeToFit) break;
    if (!lines.isCut && !lines.isBroken && lines.height <= height + 0.5) break;
  }
  return lines;
}

// ---------------------------------------------------------------------------------- Boxes

const LEAVES = new Set([
  'Text',
  'TextInput',
  'RNSVGSvgView',
  'RNSVGSvgViewAndroid',
  'Image',
  'ActivityIndicator',
]);
const NOT_LAID_OUT = new Set(['RCTRefreshControl']);
const FULL = { position: 'absolute', left: 0, right: 0, top: 0, bottom: 0 };

const styleOf = (type, props, parent) => {
  const style = flatten(props.style);
  if (type === 'RCTScrollView') {
    const flexDirection = props.horizontal ? 'row' : 'column';
    return { flexGrow: 1, flexShrink: 1, flexDirection, overflow: 'scroll', ...style };
  }
  // React Native's stand-in for a list leaves this out.
  if (parent?.type === 'RCTScrollView')
    return {
      ...(parent.props.horizontal && { flexDirection: 'row' }),
      ...flatten(parent.props.contentContainerStyle),
    };
  if (type === 'Image') {
    const { width, height } = [props.source].flat()[0] ?? {};
    return { width, height, overflow: 'hidden', ...style };
  }
  if (type === 'ActivityIndicator') {
    const size = props.size === 'large' ? 36 : typeof props.size === 'number' ? props.size : 20;
    return { width: size, height: size, ...style };
  }
  if (type === 'Modal') return FULL;
  // The system places the header and its buttons: below the clock, 16 points from the sides.
  if (type === 'RNSScreenStackHeaderConfig')
    return {
      position: 'absolute',
      top: insetTop,
      left: 0,
      right: 0,
      height: isAndroid ? 56 : 44,
      justifyContent: 'center',
      ...(props.hidden && { display: 'none' }),
    };
  if (type === 'RNSScreenStackHeaderSubview')
    return {
      position: 'absolute',
      ...(props.type === 'right'
        ? { right: 16 }
        : props.type === 'left'
          ? { left: 16 }
          : { display: 'none' }),
    };
  if (type === 'KeyboardProvider') return { flex: 1 };
  return style;
};

const EDGES = {
  Left: 0,
  Top: 1,
  Right: 2,
  Bottom: 3,
  Start: 4,
  End: 5,
  Horizontal: 6,
  Vertical: 7,
  '': 8,
};
const KEYWORDS = {
  flexDirection: { column: 0, 'column-reverse': 1, row: 2, 'row-reverse': 3 },
  justifyContent: {
    'flex-start': 0,
    start: 0,
    center: 1,
    'flex-end': 2,
    end: 2,
    'space-between': 3,
    'space-around': 4,
    'space-evenly': 5,
  },
  flexWrap: { nowrap: 0, wrap: 1, 'wrap-reverse': 2 },
  positionType: { static: 0, relative: 1, absolute: 2 },
  overflow: { visible: 0, hidden: 1, scroll: 2 },
  display: { flex: 0, none: 1, contents: 2 },
};
const ALIGN = {
  auto: 0,
  'flex-start': 1,
  start: 1,
  center: 2,
  'flex-end': 3,
  end: 3,
  stretch: 4,
  baseline: 5,
  'space-between': 6,
  'space-around': 7,
  'space-evenly': 8,
};
const upper = (name) => name[0].toUpperCase() + name.slice(1);

const setters = {};
for (const name of [
  'flex',
  'flexGrow',
  'flexShrink',
  'flexBasis',
  'width',
  'height',
  'minWidth',
  'minHeight',
  'maxWidth',
  'maxHeight',
])
  setters[name] = (node, value) => node[`set${upper(name)}`](value);
setters.aspectRatio = (node, value) => {
  const [width, height = 1] = String(value).split('/').map(Number);
  node.setAspectRatio(width / height);
};
for (const [name, values] of Object.entries(KEYWORDS))
  setters[name === 'positionType' ? 'position' : name] = (node, value) =>
    node[`set${upper(name)}`](values[value]);
for (const name of ['alignItems', 'alignSelf', 'alignContent'])
  setters[name] = (node, value) => node[`set${upper(name)}`](ALIGN[value]);
for (const [edge, number] of Object.entries(EDGES)) {
  setters[`margin${edge}`] = (node, value) => node.setMargin(number, value);
  setters[`padding${edge}`] = (node, value) => node.setPadding(number, value);
  setters[`border${edge}Width`] = (node, value) => node.setBorder(number, value);
  if (edge && number < 6)
    setters[edge.toLowerCase()] = (node, value) => node.setPosition(number, value);
}
setters.inset = (node, value) => node.setPosition(8, value);
setters.gap = (node, value) => node.setGap(2, value);
setters.rowGap = (node, value) => node.setGap(1, value);
setters.columnGap = (node, value) => node.setGap(0, value);

exports.createLayout = (yoga) => {
  const config = yoga.Config.create();
  config.setUseWebDefaults(false);
  config.setPointScaleFactor(SCALE);
  config.setErrata(2147483647);

  const up = (value) => Math.ceil(value * SCALE - 1e-4) / SCALE;

  const measure = (box) => (width, widthMode, height, heightMode) => {
    const room = widthMode === 0 ? Infinity : width;
    let size;
    if (box.type === 'TextInput') {
      const { ascent, descent } = metricsOf(fontOf(box.style));
      const text = box.props.value ?? box.props.defaultValue ?? box.props.placeholder ?? '';
      const run = { text, font: fontOf(box.style), spacing: 0, ascent, descent, style: box.style };
      const lines = breakText([run], box.props.multiline ? room : Infinity);
      size = { width: up(lines.width), height: up(lines.height) };
    } else {
      const lines = fitText(box, room, heightMode === 0 ? Infinity : height);
      size = { width: up(lines.width), height: up(lines.height) };
    }
    return {
      width: widthMode === 1 ? width : Math.min(size.width, room),
      height:
        heightMode === 1 ? height : heightMode === 2 ? Math.min(size.height, height) : size.height,
    };
  };

  /** Lays out everything, and returns the outermost box. */
  return (hostRoot, size) => {
    const byInstance = new Map();
    let waiting = [];
    const build = (fiber, parent) => {
      for (let one = fiber; one; one = one.sibling) {
        if (one.tag === 1) waiting.push(one.stateNode);
        if (typeof one.type !== 'string') {
          build(one.child, parent);
          if (one.tag === 1) waiting = waiting.filter((instance) => instance !== one.stateNode);
          continue;
        }
        const props = one.memoizedProps;
        const box = { type: one.type, props, fiber: one, parent, children: [] };
        for (const instance of waiting) byInstance.set(instance, box);
        waiting = [];
        if (NOT_LAID_OUT.has(one.type)) continue;
        box.style = styleOf(one.type, props, parent);
        box.node = yoga.Node.create(config);
        for (const [name, value] of Object.entries(box.style))
          if (value !== undefined && value !== null) setters[name]?.(box.node, value);
        parent.children.push(box);
        parent.node.insertChild(box.node, parent.children.length - 1);
        if (one.type === 'Text' || one.type === 'TextInput') box.node.setMeasureFunc(measure(box));
        if (!LEAVES.has(one.type)) build(one.child, box);
        waiting = [];
      }
    };
    const screen = {
      type: 'screen',
      props: {},
      style: {},
      children: [],
      node: yoga.Node.create(config),
    };
    build(hostRoot.child, screen);
    screen.node.calculateLayout(size.width, size.height, 1);
    const read = (box, x, y) => {
      const { left, top, width, height } = box.node.getComputedLayout();
      Object.assign(box, { left, top, width, height, x: x + left, y: y + top });
      const sides = (get) => [0, 1, 2, 3].map((edge) => box.node[get](edge));
      box.border = sides('getComputedBorder');
      box.padding = sides('getComputedPadding');
      for (const child of box.children) read(child, box.x, box.y);
    };
    read(screen, 0, 0);
    screen.node.freeRecursive();
    return { screen, byInstance };
  };
};
Object.assign(exports, { fitText, breakText, fontOf, metricsOf, flatten });
