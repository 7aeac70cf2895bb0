import { type ImageStyle, Platform, StyleSheet, type TextStyle, View } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import * as yoga from 'yoga-layout/load';

import { phone } from './phone';
import { layOutText, type NativeView } from './textLines';

// These must not be loaded before this file. An SVG becomes views with the names of its tags.
jest.mock('react-native-svg', () => ({
  Svg: 'svg',
  Path: 'path',
  G: 'g',
  ClipPath: 'clipPath',
  Image: 'image',
}));
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () =>
  jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
);

type Props = NativeView['props'];
type Style = TextStyle & Pick<ImageStyle, 'tintColor'>;
type Sides = [left: number, top: number, right: number, bottom: number];

/** A native view with its place. */
export type Box = {
  view: NativeView;
  style: Style;
  parent?: Box;
  children: Box[];
  node: yoga.Node;
  /** The place in the parent, in points. */
  left: number;
  top: number;
  width: number;
  height: number;
  border: Sides;
  padding: Sides;
};

type Layout = { screen: Box; boxes: Map<NativeView, Box> };

const PIXELS_PER_POINT = 3;

const enums = {
  alignContent: yoga.Align,
  alignItems: yoga.Align,
  alignSelf: yoga.Align,
  display: yoga.Display,
  flexDirection: yoga.FlexDirection,
  flexWrap: yoga.Wrap,
  justifyContent: yoga.Justify,
  overflow: yoga.Overflow,
  positionType: yoga.PositionType,
};
const gaps = { gap: yoga.Gutter.All, rowGap: yoga.Gutter.Row, columnGap: yoga.Gutter.Column };

/** "space-between" is `SpaceBetween`. */
const capital = (words: string) =>
  words.replace(/(^|-)(\w)/g, (_all, _dash, letter: string) => letter.toUpperCase());

/** Calls Yoga's function for each style: `setMargin(Edge.Top, 8)` for "marginTop". */
function setStyle(node: yoga.Node, style: Style) {
  const set = (name: string, ...values: unknown[]) =>
    (node as unknown as Record<string, ((...values: unknown[]) => void) | undefined>)[
      `set${capital(name)}`
    ]?.(...values);
  for (const [key, value] of Object.entries(style)) {
    const name = key === 'position' ? 'positionType' : key;
    const edge = /^(margin|padding|border)(\w*?)(Width)?$/.exec(name);
    if (value == null) continue;
    if (name in enums) {
      const values = enums[name as keyof typeof enums] as unknown as Record<string, number>;
      set(name, values[capital(String(value))] ?? 0);
    } else if (name in gaps) set('gap', gaps[name as keyof typeof gaps], value);
    else if (capital(name) in yoga.Edge) set('position', yoga.Edge[capital(name) as 'Left'], value);
    else if (name === 'inset') set('position', yoga.Edge.All, value);
    else if (edge) {
      const [, kind = '', side, width] = edge;
      const number = yoga.Edge[(side || 'All') as 'All'];
      if (number !== undefined && (kind !== 'border' || width)) set(kind, number, value);
    } else set(name, value);
  }
}

/** What native code adds to the styles, or what its stand-ins leave out. */
const nativeStyles: Partial<Record<string, (props: Props) => Style>> = {
  ActivityIndicator: ({ size }) =>
    size === 'large' ? { width: 36, height: 36 } : { width: 20, height: 20 },
  Image: ({ source }) => {
    const { width, height } = (source ?? {}) as Style;
    return { width, height, overflow: 'hidden' };
  },
  KeyboardProvider: () => ({ flex: 1 }),
  Modal: () => StyleSheet.absoluteFill,
  RCTScrollView: ({ horizontal }) => ({
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: horizontal ? 'row' : 'column',
    overflow: 'scroll',
  }),
  RNSScreenStackHeaderConfig: ({ hidden }) => ({
    position: 'absolute',
    top: phone.insets.top,
    left: 0,
    right: 0,
    height: Platform.OS === 'ios' ? 44 : 56,
    justifyContent: 'center',
    display: hidden ? 'none' : 'flex',
  }),
  RNSScreenStackHeaderSubview: ({ type }) =>
    type === 'left' || type === 'right'
      ? { position: 'absolute', [type]: 16 }
      : { display: 'none' },
  svg: ({ width, height }) => ({ width, height }) as Style,
};

function styleOf({ type, props }: NativeView, parent?: Box): Style {
  const own = StyleSheet.flatten(props.style as Style);
  if (parent?.view.type !== 'RCTScrollView') return { ...nativeStyles[type]?.(props), ...own };
  const { contentContainerStyle, horizontal } = parent.view.props;
  return {
    flexDirection: horizontal ? 'row' : 'column',
    ...StyleSheet.flatten(contentContainerStyle as Style),
  };
}

/** What is written in a text or a text field. */
function written(view: NativeView): NativeView {
  if (view.type === 'Text') return view;
  const { value, defaultValue, placeholder, multiline, style } = view.props;
  const text = String(value || defaultValue || placeholder || ' ');
  return { ...view, props: { style, numberOfLines: multiline ? 0 : 1 }, children: [{ text }] };
}

const toPixels = (points: number) => Math.ceil(points * PIXELS_PER_POINT - 1e-4) / PIXELS_PER_POINT;

const measure =
  (view: NativeView): yoga.MeasureFunction =>
  (width, widthMode, height, heightMode) => {
    const limit = (room: number, mode: yoga.MeasureMode) =>
      mode === yoga.MeasureMode.Undefined ? Infinity : room;
    const text = layOutText(written(view), limit(width, widthMode), limit(height, heightMode));
    const { Exactly } = yoga.MeasureMode;
    return {
      width:
        widthMode === Exactly ? width : Math.min(toPixels(text.width), limit(width, widthMode)),
      height:
        heightMode === Exactly
          ? height
          : Math.min(toPixels(text.height), limit(height, heightMode)),
    };
  };

/** The lines of a text or text field, and the place for them in the box. */
export function linesOf({ view, width, height, border, padding }: Box) {
  const [left, top, right, bottom] = border.map(
    (size, side) => size + (padding[side] ?? 0),
  ) as Sides;
  const room = { left, top, width: width - left - right, height: height - top - bottom };
  // Yoga may round the box to less than its text needs.
  const text = layOutText(written(view), room.width + 1 / PIXELS_PER_POINT, room.height);
  return { room, text };
}

function layOut(create: () => yoga.Node, root: NativeView): Layout {
  const boxes = new Map<NativeView, Box>();
  const build = (view: NativeView, parent?: Box): Box => {
    const node = create();
    const style = styleOf(view, parent);
    const sides: Sides = [0, 0, 0, 0];
    const place = { left: 0, top: 0, width: 0, height: 0, border: sides, padding: sides };
    const box: Box = { view, style, parent, children: [], node, ...place };
    setStyle(node, style);
    boxes.set(view, box);
    if (view.type === 'Text' || view.type === 'TextInput') node.setMeasureFunc(measure(view));
    else if (view.type !== 'svg')
      for (const child of view.children) {
        if (!child.type || child.type === 'RCTRefreshControl') continue;
        const inside = build(child, box);
        node.insertChild(inside.node, box.children.length);
        box.children.push(inside);
      }
    return box;
  };
  const screen = build(root);
  screen.node.calculateLayout(phone.size.width, phone.size.height, yoga.Direction.LTR);
  const { Left, Top, Right, Bottom } = yoga.Edge;
  for (const box of boxes.values()) {
    const { node } = box;
    Object.assign(box, node.getComputedLayout());
    box.border = [Left, Top, Right, Bottom].map((edge) => node.getComputedBorder(edge)) as Sides;
    box.padding = [Left, Top, Right, Bottom].map((edge) => node.getComputedPadding(edge)) as Sides;
  }
  screen.node.freeRecursive();
  return { screen, boxes };
}

/** In a stack of screens, the last opaque one covers those before it. */
export function visibleIn({ view, children }: Box) {
  const covers = ({ view: { type, props } }: Box) =>
    type === 'RNSScreen' && !/transparent/i.test(String(props.stackPresentation));
  const first = view.type === 'RNSScreenStack' ? children.findLastIndex(covers) : 0;
  return children
    .slice(Math.max(first, 0))
    .filter(({ view: { props }, style }) => props.activityState !== 0 && style.display !== 'none')
    .sort((one, other) => (one.style.zIndex ?? 0) - (other.style.zIndex ?? 0));
}

export const visibleBoxes = (box: Box): Box[] => [box, ...visibleIn(box).flatMap(visibleBoxes)];

/** How far each list is scrolled, in points. */
export const scrolled = new WeakMap<NativeView, number>();

/** The place on the screen. */
function placeOf({ left, top, width, height, parent }: Box) {
  let [x, y] = [left, top];
  for (let box = parent; box; box = box.parent) {
    x += box.left;
    y += box.top - (scrolled.get(box.view) ?? 0);
  }
  return { x, y, width, height };
}

/** A part of React's own tree, which is the only one that effects can read. */
type Fiber = { type: unknown; child?: Fiber; return?: Fiber; stateNode: unknown };
type Root = { current: unknown; containerInfo?: { children: NativeView['children'] } };

/**
 * Lays out the app's native views as phones do: with Yoga, and with the app's fonts. The views know
 * their sizes then. Pass `tellSizes` to `openPhone`.
 */
export async function createLayout() {
  const { Config, Node } = await yoga.loadYoga();
  const config = Config.create();
  config.setPointScaleFactor(PIXELS_PER_POINT);
  // As React Native sets it.
  config.setErrata(yoga.Errata.All);
  const create = () => Node.create(config);

  const layouts = new Map<Root, Layout>();

  /** The layout of the tree with this part, after React's latest change. */
  const layoutOf = (fiber: Fiber): Layout | undefined => {
    let top = fiber;
    while (top.return) top = top.return;
    const root = top.stateNode as Root;
    if (!root.containerInfo) return undefined;
    let layout = layouts.get(root);
    if (!layout) {
      layout = layOut(create, { type: 'Screen', props: {}, children: root.containerInfo.children });
      layouts.set(root, layout);
      // React sets it with each change.
      let { current } = root;
      Object.defineProperty(root, 'current', {
        configurable: true,
        get: () => current,
        set: (next) => {
          current = next;
          layouts.delete(root);
        },
      });
    }
    return layout;
  };

  const boxOf = (component: unknown) => {
    const { _reactInternals: own } = component as { _reactInternals: Fiber };
    let fiber: Fiber | undefined = own;
    while (fiber && typeof fiber.type !== 'string') fiber = fiber.child;
    return fiber && layoutOf(own)?.boxes.get(fiber.stateNode as NativeView);
  };
  const shown = (component: unknown) => {
    const box = boxOf(component);
    return box ? placeOf(box) : { x: 0, y: 0, width: 0, height: 0 };
  };

  const views = View.prototype as View;
  views.getBoundingClientRect = function () {
    return shown(this) as DOMRect;
  };
  jest.mocked(views.measure).mockImplementation(function (this: unknown, tell) {
    const { x, y, width, height } = shown(this);
    tell(boxOf(this)?.left ?? 0, boxOf(this)?.top ?? 0, width, height, x, y);
  });
  jest.mocked(views.measureInWindow).mockImplementation(function (this: unknown, tell) {
    const { x, y, width, height } = shown(this);
    tell(x, y, width, height);
  });
  jest.mocked(views.measureLayout).mockImplementation(function (this: unknown, other, tell) {
    const [{ x, y, width, height }, outer] = [shown(this), shown(other)];
    tell(x - outer.x, y - outer.y, width, height);
  });

  const told = new WeakMap<NativeView, string>();
  let app: Fiber;

  return {
    screen: () => layoutOf(app)?.screen as Box,
    /** Tells views their new sizes, each time they change. */
    tellSizes: (root: ReactTestInstance) => {
      app = (root as unknown as { _fiber: Fiber })._fiber;
      for (const box of layoutOf(app)?.boxes.values() ?? []) {
        const { view, left: x, top: y, width, height, children } = box;
        const { onLayout, onContentSizeChange } = view.props as Record<
          string,
          jest.Mock | undefined
        >;
        const content = view.type === 'RCTScrollView' ? children.at(-1) : undefined;
        const news = [x, y, width, height, content?.width, content?.height].join();
        if ((!onLayout && !onContentSizeChange) || told.get(view) === news) continue;
        told.set(view, news);
        onLayout?.({ nativeEvent: { layout: { x, y, width, height } }, currentTarget: null });
        if (content) onContentSizeChange?.(content.width, content.height);
      }
    },
  };
}
