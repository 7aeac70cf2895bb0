/*
 * Collects the drawings of the sibling modules in one table and wraps them in a fitting setting:
 * evening, water, table, counter or the view across the lake. `home` and the card faces go in as
 * they are. The values are functions, so nothing is drawn until an entry is called. Export names
 * become picture names, so renaming an export changes its address, and where two names are equal
 * the later spread wins.
 */
import * as buildings from './buildings';
import { cardFaces } from './cardFaces';
import * as coasters from './coasters';
import * as dishes from './dishes';
import { at, box } from './draw';
import * as drinks from './drinks';
import * as gentleRides from './gentleRides';
import * as landscapes from './landscapes';
import * as music from './music';
import * as ridePhotos from './ridePhotos';
import * as roundRides from './roundRides';
import { counter, evening, GROUND, table } from './scenery';
import * as sharedDishes from './sharedDishes';
import * as shops from './shops';
import * as shows from './shows';
import * as stallGames from './stallGames';
import * as tallRides from './tallRides';
import * as treats from './treats';

type Drawing = () => string;

/**
 * The rest patterns take out the drawings that need different treatment. Whatever remains gets the
 * evening setting, including any export added to these modules later.
 */
const { home, lake, ...inThePark } = landscapes;
const { cups, candyFloss, sweets, popcorn, ...shopFronts } = shops;
const { logFlume, ...onLand } = coasters;
const { swanBoat, ...gentle } = gentleRides;
const { swans, acrobats, lanternsOnLake, ...onStage } = shows;

/** "ferrisWheel" is found as "ferris-wheel". */
const nameOf = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

/**
 * `logFlume` gets the key `log-flume`, but `frame` still receives the original name. Drawing and
 * framing both wait for the call.
 */
const framed = (
  drawings: Record<string, Drawing>,
  frame: (name: string, drawing: string) => string,
) =>
  Object.fromEntries(
    Object.entries(drawings).map(([name, draw]) => [nameOf(name), () => frame(name, draw())]),
  );

/** The same ride from the other side of the lake, with its lights in the water. */
const fromTheLake = (name: string, drawing: string) =>
  evening(
    `${name} night`,
    `<g opacity=".28">${at(84, 1130, drawing, 0, '0.86 -0.8')}</g>` +
      at(84, GROUND * 0.12, drawing, 0, 0.86) +
      box(0, GROUND - 12, 1200, 5, '#dcd6bc', 0, 'opacity=".25"'),
    { ground: 'water', moon: [210, 150] },
  );

const onWater = (name: string, drawing: string) => evening(name, drawing, { ground: 'water' });

/**
 * Picked out again for the night views; the spreads below still contain them, so `coaster` and
 * `coaster-night` share one drawing.
 */
const { coaster, woodenCoaster } = coasters;
const { carousel, ferrisWheel } = roundRides;

/** Every picture of the park by the name in its address. */
export const pictures: Partial<Record<string, Drawing>> = {
  home,
  ...cardFaces,
  ...framed(
    {
      ...onLand,
      ...roundRides,
      ...tallRides,
      ...gentle,
      ...stallGames,
      ...inThePark,
      ...buildings,
      ...shopFronts,
      ...music,
      ...onStage,
      ...ridePhotos,
    },
    evening,
  ),
  ...framed({ logFlume, swanBoat, swans, acrobats, lake, lanterns: lanternsOnLake }, onWater),
  ...framed({ ...dishes, ...sharedDishes }, table),
  ...framed({ ...treats, ...drinks, cups, candyFloss, sweets, popcorn }, counter),
  ...framed(
    {
      coasterNight: coaster,
      woodenCoasterNight: woodenCoaster,
      carouselNight: carousel,
      ferrisWheelNight: ferrisWheel,
    },
    fromTheLake,
  ),
};
