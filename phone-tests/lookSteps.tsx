import { writeFileSync, writeSync } from 'node:fs';
import { act } from 'react-test-renderer';

import { toBitmap } from '../park-server/pictures/toBitmap';

import { drawScreen } from './drawing';
import { createLayout, scrolled, visibleBoxes } from './layout';
import { findFaults } from './layoutFaults';
import { logIn, openPhone } from './openPhone';

const isPattern = /^\/(.*)\/$/;
const wanted = (text: string) => {
  const [, pattern] = isPattern.exec(text) ?? [];
  return pattern ? new RegExp(pattern, 'i') : text;
};

test('look.ts', async () => {
  const { screen, tellSizes } = await createLayout();
  const app = await openPhone(tellSizes);

  const download = async (url: string) => {
    const { body, headers } = await app.park.handle({ method: 'GET', url });
    return `data:${headers['content-type']};base64,${Buffer.from(body).toString('base64')}`;
  };

  /** Scrolls the list in front. */
  const scroll = async (points: number) => {
    const list = visibleBoxes(screen()).findLast(
      ({ view, height }) => view.type === 'RCTScrollView' && !view.props.horizontal && height > 200,
    );
    const content = list?.children.at(-1);
    if (!list || !content) throw new Error('There is nothing to scroll');
    const { view, width, height } = list;
    const end = Math.max(0, content.height - height);
    const y = Math.min((scrolled.get(view) ?? 0) + points, end);
    scrolled.set(view, y);
    const nativeEvent = {
      contentOffset: { x: 0, y },
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
      zoomScale: 1,
    };
    const { onScroll } = view.props as Record<string, ((event: object) => void) | undefined>;
    await act(async () => onScroll?.({ nativeEvent, persist() {} }));
    await app.wait(300);
  };

  const steps: Record<string, (value: string) => unknown> = {
    out: async (file) => {
      await app.wait(300);
      writeFileSync(file, await toBitmap(await drawScreen(screen(), download)));
      writeSync(1, `${[file, ...findFaults(screen())].join('\n  ')}\n`);
    },
    click: (text) => app.press(wanted(text)),
    doubleTap: (text) => app.doubleTap(wanted(text)),
    fill: (pair) => {
      const [label = '', ...text] = pair.split('=');
      return app.type(label, text.join('='));
    },
    link: async (link) => {
      await app.followLink(`vuruzaziv://${link}`);
      await app.wait(800);
    },
    scroll: (points) => scroll(Number(points)),
    wait: (time) => app.wait(Number(time)),
    login: () => logIn(app),
    back: () => app.pressBack(),
  };

  await app.wait(3000);
  for (const [name, value] of JSON.parse(process.env.LOOK_STEPS ?? '[]') as [string, string][]) {
    const step = steps[name];
    if (!step) throw new Error(`There is no --${name}; the top of phone-tests/look.ts lists all`);
    await step(value);
  }
});
