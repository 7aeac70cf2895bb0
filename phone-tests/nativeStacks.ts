import { Platform } from 'react-native';
import type { ReactTestRenderer, ReactTestRendererJSON } from 'react-test-renderer';

type Screen = { id: string; kind: string };
/** `holders`: how many native views stand between the stack and the app's window. */
type Stack = { screens: Screen[]; isInner: boolean; holders: number };
type View = ReactTestRendererJSON | string;

const names = (screens: Screen[]) => screens.map(({ id }) => id.split('-')[0]).join(', ');
const includes = (screens: Screen[], { id }: Screen) => screens.some((screen) => screen.id === id);

/** Whether native code puts the children of a view into it. Otherwise it may have no native view. */
const isHolder = ({ type, props }: ReactTestRendererJSON) =>
  type !== 'View' ||
  props.collapsable === false ||
  props.accessible === true ||
  props['aria-hidden'] === true ||
  ['none', 'box-only'].includes(String(props.pointerEvents));

/** The stacks of screens, as React passes them to native code. */
function readStacks(tree: ReactTestRenderer) {
  const stacks: Stack[] = [];
  const read = (view: View, depth: number, holders: number, stack?: Stack) => {
    if (typeof view === 'string') return;
    const { type, props, children } = view;
    if (isHolder(view)) holders++;
    if (type === 'RNSScreenStack') {
      stack = { screens: [], isInner: depth > 1, holders };
      stacks.push(stack);
    } else if (type === 'RNSScreen' || type === 'RNSModalScreen') {
      depth++;
      stack?.screens.push({ id: String(props.screenId), kind: String(props.stackPresentation) });
      stack = undefined;
    }
    children?.forEach((child) => read(child, depth, holders, stack));
  };
  [tree.toJSON() ?? []].flat().forEach((view) => read(view, 0, 0));
  return stacks;
}

/** What `setModalViewControllers` in RNSScreenStack.mm cannot do. */
function findIphoneFault(before: Screen[], { screens, isInner }: Stack) {
  // A stack always pushes its first screen.
  const modals = (all: Screen[]) => all.slice(1).filter(({ kind }) => kind !== 'push');
  const [old, open] = [modals(before), modals(screens)];
  const kept = old.filter((screen) => includes(screens, screen));
  const isMoved = ({ id }: Screen, place: number) =>
    old[place]?.id !== id || open[place]?.id !== id;
  if (kept.some(isMoved)) return `${names(kept)} cannot stay open while a screen below it closes`;
  if (open.some(({ kind }) => kind.startsWith('contained'))) {
    return `${names(open)}: of several "contained" screens, only the top one closes`;
  }
  if (isInner && open.length) return `${names(open)} does not close with its stack`;
  const changed = screens
    .slice(1)
    .filter(({ id, kind }) => before.some((old) => old.id === id && old.kind !== kind));
  if (changed.length) return `${names(changed)} cannot become another kind of screen while open`;
  return undefined;
}

/** What `onUpdate` in ScreenStack.kt cannot do. */
function findAndroidFault(before: Screen[], { screens }: Stack) {
  const visible = (all: Screen[]) =>
    all.slice(all.findLastIndex(({ kind }) => kind !== 'transparentModal'));
  const [old, [lowest, ...above]] = [visible(before), visible(screens)];
  const lost = above.slice(0, -1).filter((screen) => !includes(old, screen));
  if (!lowest || !includes(old, lowest) || !lost.length) return undefined;
  return `${names(lost)} is not drawn, because another screen opens above it at the same time`;
}

const findFault = Platform.OS === 'ios' ? findIphoneFault : findAndroidFault;
const faults = new Set<string>();
/** The stacks, by the id of their first screen. */
let before = new Map<string | undefined, Stack>();

/** Call this whenever React has changed the screens. A fault fails the current test. */
export function watchStacks(tree: ReactTestRenderer) {
  const stacks = readStacks(tree);
  for (const stack of stacks) {
    const old = before.get(stack.screens[0]?.id);
    const fault = findFault(old?.screens ?? [], stack);
    if (fault) faults.add(fault);
    if (old && old.holders !== stack.holders) {
      faults.add(`The stack with ${names(stack.screens)} moves to another native view`);
    }
  }
  before = new Map(stacks.map((stack) => [stack.screens[0]?.id, stack]));
}

afterEach(() => {
  const found = [...faults];
  faults.clear();
  expect(found).toEqual([]);
});
