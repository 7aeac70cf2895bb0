import { CommonActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react';
import type { ComponentType } from 'react';

import { veloraCardRoutes } from '@/app/navigators/innerStacks';
import { mainRoutes } from '@/app/navigators/mainRoutes';
import { openNavigation } from '@/app/testNavigation';
import { navigationRef, navigationService } from '@/navigation/navigationService';
import { TextPlain } from '@/ui/text/TextPlain';

import { MitVeloraModal } from './MitVeloraModal';
import { UISelectSlider } from './UISelectSlider';

const { navigate, goBack, popMany, popToTab, removeFromFlow } = navigationService;

/** The app's own stacks, with plain sheets instead of the real screens. */
const routes = { ...mainRoutes, ...veloraCardRoutes };
const draw = (key: keyof typeof routes, screen: ComponentType) =>
  Object.assign(routes[key], { screen });
draw('APP_SHOP_PAYING_SCENE', () => <UISelectSlider />);
const drawSheet = (key: keyof typeof routes, props: object) =>
  draw(key, () => (
    <MitVeloraModal {...props}>
      <TextPlain text={key} />
    </MitVeloraModal>
  ));
drawSheet('ADD_PASS_SCENE', { fullScreen: true });
drawSheet('ASSIGN_CARD_OTHER_GATE', { height: 500 });
drawSheet('DIGITAL_PACKAGE_SCENE', { height: 300 });
drawSheet('MAP_FILTER_SCREEN', { dynamicHeight: true });
draw('VELORA_CARD_DETAILS_START_SCENE', () => <MitVeloraModal fullScreen />);
draw('APP_SHOP_RECIEPT', () => null);

/** A phone with a height of 800 points, which views without a fixed height fill. */
Object.defineProperty(HTMLElement.prototype, 'offsetHeight', {
  get(this: HTMLElement) {
    return parseFloat(this.style.height) || 800;
  },
});
globalThis.ResizeObserver = class {
  constructor(private report: (entries: object[]) => void) {}
  observe = (target: Element) =>
    void setTimeout(() => this.report([{ target, contentRect: { width: 390, height: 800 } }]));
  unobserve() {}
  disconnect() {}
} as unknown as typeof ResizeObserver;

const pause = (time: number) => () => new Promise((resolve) => setTimeout(resolve, time));
const paying = () =>
  navigate('APP_SHOP_PAYING_SCENE', { isMembershipSubscriptionPaymentChange: false });
const receipt = () => navigate('APP_SHOP_RECIEPT');
const cards = () => navigate('VELORA_CARD_DETAILS_SCENE', { index: 0 });
const addPass = () => navigate('ADD_PASS_SCENE');

async function run(...steps: (() => unknown)[]) {
  await openNavigation();
  for (const step of steps) {
    await act(async () => {
      await step();
    });
  }
  const main = navigationRef.getRootState()?.routes[0]?.state;
  return main?.routes.slice(1).map(({ name }) => name);
}

const soon = pause(100);
const later = pause(450);

test.each([
  [
    'a receipt that is opened as a flow removes the payment stays',
    [paying, () => removeFromFlow(['APP_SHOP_PAYING_SCENE']), receipt, later],
    ['APP_SHOP_RECIEPT'],
  ],
  ['a step back shows the veil fading first', [addPass, goBack, soon], ['ADD_PASS_SCENE']],
  ['… and then closes the sheet', [addPass, goBack, later], []],
  [
    'a second step back during the animation closes no second sheet',
    [paying, addPass, goBack, soon, goBack, later],
    ['APP_SHOP_PAYING_SCENE'],
  ],
  [
    'a screen that is opened while a sheet closes stays open',
    [paying, addPass, () => popMany(1), receipt, later],
    ['APP_SHOP_PAYING_SCENE', 'APP_SHOP_RECIEPT'],
  ],
  [
    'a sheet that is the first screen of an inner stack closes that stack',
    [cards, goBack, later],
    [],
  ],
  ['several steps at once do not wait', [paying, addPass, () => popMany(2)], []],
  ['going back to the tabs does not wait either', [addPass, popToTab], []],
])('%s', async (_, steps, expected) => {
  expect(await run(...steps)).toEqual(expected);
});

const full = 'ADD_PASS_SCENE';
const high = 'ASSIGN_CARD_OTHER_GATE';
const low = 'DIGITAL_PACKAGE_SCENE';
const byContent = 'MAP_FILTER_SCREEN';

// The top of the lower sheet ends up 10 points above the top of the upper one.
test.each([
  ['moves down to the height of a lower one', full, high, 800 - 575 - 10],
  ['moves up to the height of a higher one', low, high, 375 - 575 - 10],
  ['keeps its position below a full-screen one', high, full, -10],
  ['moves down completely for one without a fixed height', full, byContent, 800 - 75 - 10],
] as const)('a sheet %s, and returns', async (_, beneath, above, moved) => {
  const open = (key: string) => () => navigationRef.dispatch(CommonActions.navigate(key));
  const movedBy = () => {
    const sheet = screen.getByText(beneath).closest<HTMLElement>('[style*="px)"]');
    return parseFloat(sheet?.style.transform.slice('translateY('.length) ?? '');
  };
  await run(open(beneath), soon, open(above), later);
  expect(movedBy()).toBeCloseTo(moved);
  await act(async () => goBack());
  await act(pause(700));
  expect(movedBy()).toBeCloseTo(0);
});
