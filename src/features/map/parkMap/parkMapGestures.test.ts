import { handleGestures } from './parkMapGestures.web';
import type { View } from './parkMapView.web';

/** A map of 400 by 400 points that records the result of touches. */
function openMap() {
  const map = document.createElement('div');
  map.getBoundingClientRect = () => ({ left: 0, top: 0, width: 400, height: 400 }) as DOMRect;
  document.body.replaceChildren(map);
  let view: View = { right: 0, up: 0, scale: 2 };
  const seen = { throws: 0 };
  handleGestures(map, {
    getView: () => view,
    show: (next) => (view = next),
    glide: () => (seen.throws += 1),
    rest: () => undefined,
  });
  const touch = (type: string, pointerId: number, clientX: number, clientY = 200) => {
    const event = new MouseEvent(type, { clientX, clientY, button: 0, bubbles: true });
    map.dispatchEvent(Object.assign(event, { pointerId }));
  };
  return { touch, seen, getView: () => view };
}

test('two fingers zoom around the point between them', () => {
  const { touch, seen, getView } = openMap();
  touch('pointerdown', 1, 150);
  touch('pointerdown', 2, 250);
  for (let step = 10; step <= 50; step += 10) {
    touch('pointermove', 1, 150 - step);
    touch('pointermove', 2, 250 + step);
  }
  touch('pointerup', 1, 100);
  touch('pointerup', 2, 300);
  expect(getView().scale).toBeCloseTo(4);
  expect(getView().right).toBeCloseTo(0);
  expect(seen.throws).toBe(0);
});

test('one finger moves the map; after a quick swipe it keeps moving, after a tap it does not', () => {
  const { touch, seen, getView } = openMap();
  touch('pointerdown', 1, 200);
  touch('pointermove', 1, 203);
  touch('pointerup', 1, 203);
  expect(getView().right).toBe(0);

  touch('pointerdown', 1, 200);
  touch('pointermove', 1, 240);
  touch('pointermove', 1, 280);
  touch('pointerup', 1, 280);
  expect(getView().right).toBeCloseTo(-40);
  expect(seen.throws).toBe(1);
});
