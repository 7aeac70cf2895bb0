import { foodRows } from '../park-server/content/foodRows';
import { locationRows } from '../park-server/content/locations';
import { rideRows } from '../park-server/content/rideRows';

import type { Spot } from './geometry';
import { inks } from './inks';
import * as buildings from './park/buildings';
import * as coasters from './park/coasters';
import * as gentleRides from './park/gentleRides';
import * as roundRides from './park/roundRides';
import * as stallGames from './park/stallGames';
import * as tallRides from './park/tallRides';
import { type Drawing, ellipse, path, place, rect, times } from './svg';

/** A drawing that is placed in the park with its foot at `spot`. */
export type Standing = { spot: Spot; drawing: Drawing };

const subjects: Partial<Record<string, () => string>> = {
  ...buildings,
  ...coasters,
  ...gentleRides,
  ...roundRides,
  ...stallGames,
  ...tallRides,
};

const camel = (name: string) => name.replace(/-(.)/g, (_, letter: string) => letter.toUpperCase());

/** Removes the glow of the lights, because this is a picture of the day. */
const unlit = (drawing: string) => drawing.replace(/<circle[^>]*url\(#halo\)[^>]*><\/circle>/g, '');

/** Pictures of rides are 1200 wide, with the ground 650 below the top. */
const SCALE = 0.038;

function landmark(name: string, [right, up]: Spot, size = 1): Standing[] {
  const draw = subjects[camel(name)];
  const scale = SCALE * size;
  if (!draw) return [];
  const shadow = ellipse(0, 0, 17 * size, 4 * size, { fill: inks.green, fillOpacity: 0.16 });
  return [
    {
      // The spot is the middle of the ride. Moving its foot down keeps it visible below its pin.
      spot: [right, up - 8 * size],
      drawing: shadow + place(unlit(draw()), { x: -600 * scale, y: -650 * scale, scale }),
    },
  ];
}

const roofs = [inks.redDeep, inks.turquoise, inks.goldDeep, inks.leaf];

/** A small house with lit windows. */
const house = (index: number): Drawing => {
  const roof = roofs[index % roofs.length] ?? inks.redDeep;
  return (
    ellipse(0, 0, 8, 2.2, { fill: inks.green, fillOpacity: 0.2 }) +
    rect(-6, -6.4, 12, 6.4, inks.paper) +
    path('M-7.4 -6L-4.6 -11.4H4.6L7.4 -6Z', roof) +
    times(3, (part) => rect(-4.6 + part * 3.5, -4.2, 2.2, 2.6, inks.lantern)) +
    path('M-7.4 -6H7.4', { fill: 'none', stroke: inks.goldDeep, strokeWidth: 0.7 })
  );
};

const houseAt = ([right, up]: Spot, index: number, scale: number): Standing => ({
  spot: [right, up - 5],
  drawing: place(house(index), { scale }),
});

/** The rides, stages, gates and houses, at their positions in the park's lists. */
export const landmarks: readonly Standing[] = [
  ...rideRows.flatMap(({ pictures: [name = ''], at }) => (at ? landmark(name, at) : [])),
  ...locationRows.flatMap(({ kind, name, picture, at }, index) => {
    if (kind === 'stage') return landmark(picture, at);
    if (kind === 'entry') return landmark('gate', at, name === 'main-gate' ? 1.35 : 0.85);
    return kind === 'shop' || kind === 'sweets' ? houseAt(at, index, 0.95) : [];
  }),
  ...foodRows.flatMap(({ at }, index) => (at ? houseAt(at, index, 1.3) : [])),
];
