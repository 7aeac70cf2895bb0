/*
 * Collects the park's drawings, gives each a background and an hour, and lists the results by file
 * path. Drawings stay functions all the way through `framed`, so no scene is drawn while the lists
 * are built. Photographs become JPG files of one common size, the tall home picture and the card
 * faces join them, and the icons become PNG files.
 */
import { iconAt } from '../icons';
import { middle, type Picture, row } from '../picture';
import { type Drawing, group, place, rect } from '../svg';

import * as buildings from './buildings';
import { cardFaces, seasonCards } from './cardFaces';
import * as coasters from './coasters';
import * as dishes from './dishes';
import * as drinks from './drinks';
import * as gentleRides from './gentleRides';
import * as landscapes from './landscapes';
import * as music from './music';
import * as ridePhotos from './ridePhotos';
import * as roundRides from './roundRides';
import { counter, GROUND, HEIGHT, type Hour, outdoors, plain, table, WIDTH } from './scenery';
import * as sharedDishes from './sharedDishes';
import * as shops from './shops';
import * as shows from './shows';
import * as stallGames from './stallGames';
import * as tallRides from './tallRides';
import * as treats from './treats';

type Drawings = Record<string, () => Drawing>;

/**
 * This line and the next ones take out the drawings that need a frame of their own, and the rest
 * keeps the usual frame of its module. A new export of such a module therefore becomes a picture
 * without any change here, and it must be a drawing function without parameters. `home` is taken
 * out because it brings its own frame and size.
 */
const { home, lake, lanternStreet, restaurantEvening, ...inThePark } = landscapes;
const { cups, candyFloss, sweets, popcorn, photoShop, ...shopFronts } = shops;
const { logFlume, ...onLand } = coasters;
const { parade, ...concerts } = music;
const { carousel, ferrisWheel, ...spinning } = roundRides;
const { swanBoat, hauntedHouse, ...gentle } = gentleRides;
const { swans, acrobats, lanternsOnLake, fireworks, nightWalk, disco, ...onStage } = shows;

/** "ferrisWheel" has the file name "ferris-wheel". */
const fileName = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

/**
 * The key changes to the file name, but `frame` still receives the original name: `swanBoat` is
 * stored as "swan-boat" and framed as "swanBoat". The drawing runs inside the returned function,
 * not here.
 */
const framed = (drawings: Drawings, frame: (name: string, drawing: Drawing) => Drawing): Drawings =>
  Object.fromEntries(
    Object.entries(drawings).map(([name, draw]) => [fileName(name), () => frame(name, draw())]),
  );

/**
 * Takes the hour first and returns a function of the shape that `framed` expects, so one call can
 * frame a whole group.
 */
const onLawn = (hour: Hour) => (name: string, drawing: Drawing) =>
  outdoors(name, drawing, { hour });
const onWater = (hour: Hour) => (name: string, drawing: Drawing) =>
  outdoors(name, drawing, { hour, ground: 'water' });

/** A ride on the far side of the lake, with its lights reflected in the water. */
const acrossTheLake = (name: string, drawing: Drawing) =>
  outdoors(
    `${name} night`,
    group({ opacity: 0.28 }, place(drawing, { x: 84, y: 1130, scaleX: 0.86, scale: -0.8 })) +
      place(drawing, { x: 84, y: GROUND * 0.12, scale: 0.86 }) +
      rect(0, GROUND - 12, WIDTH, 5, { fill: '#dcd6bc', opacity: 0.25 }),
    { hour: 'night', ground: 'water' },
  );

/**
 * When two groups yield the same file name, the later one replaces the earlier one. That is why
 * the four rides seen across the lake get keys ending in "Night": they also appear at dusk under
 * their plain names. The tile backgrounds bypass `framed`, so their keys are already written as
 * file names.
 */
const photographs: Drawings = {
  ...framed(
    { ...gentle, ...stallGames, ...shopFronts, ...inThePark, ...onStage, parade },
    onLawn('day'),
  ),
  ...framed(
    { ...onLand, carousel, ferrisWheel, ...spinning, ...tallRides, ...buildings },
    onLawn('dusk'),
  ),
  ...framed(
    {
      ...concerts,
      ...ridePhotos,
      fireworks,
      nightWalk,
      disco,
      hauntedHouse,
      lanternStreet,
      restaurantEvening,
      ...seasonCards,
      photoShop,
    },
    onLawn('night'),
  ),
  ...framed({ swanBoat, swans }, onWater('day')),
  ...framed({ logFlume, lake }, onWater('dusk')),
  ...framed({ acrobats, lanterns: lanternsOnLake }, onWater('night')),
  ...framed({ ...dishes, ...sharedDishes }, table),
  ...framed({ ...treats, ...drinks, cups, candyFloss, sweets, popcorn }, counter),
  ...framed(
    {
      coasterNight: coasters.coaster,
      woodenCoasterNight: coasters.woodenCoaster,
      carouselNight: carousel,
      ferrisWheelNight: ferrisWheel,
    },
    acrossTheLake,
  ),
  'tile-photos': () => plain('#5b3a72', '#8a63a3'),
  'tile-lanterns': () => plain('#2f6b52', '#5b9a7c'),
  'tile-ride-pass': () => plain('#2c6f78', '#5ba3ab'),
};

/** The icons of tiles and rows, by their names in the app's icon set. */
const icons = {
  camera: 'camera',
  card: 'id-card',
  coaster: 'roller-coaster',
  comet: 'orbit',
  cutlery: 'utensils',
  lantern: 'lamp-ceiling',
  map: 'map',
  'payment-card': 'credit-card',
  ticket: 'ticket',
};

/**
 * Adds the folder and the ending: "swan-boat" with ".jpg" becomes
 * "park-server/media/swan-boat.jpg". A name may contain a subfolder, as the icons do.
 */
const files = (end: string, pictures: Record<string, Picture>) =>
  Object.fromEntries(
    Object.entries(pictures).map(([name, picture]) => [`park-server/media/${name}${end}`, picture]),
  );

/** The pictures that the development server sends, as wide as a phone's screen. */
export const parkPictures: Record<string, Picture> = {
  ...files('.jpg', {
    ...Object.fromEntries(
      Object.entries(photographs).map(([name, drawing]) => [
        name,
        row(WIDTH, HEIGHT, drawing, { scale: 0.9, quality: 70 }),
      ]),
    ),
    home: row(WIDTH, 1520, home, { scale: 0.9, quality: 70 }),
    ...cardFaces,
  }),
  ...files(
    '.png',
    Object.fromEntries(
      Object.entries(icons).map(([name, icon]) => [
        `icons/${name}`,
        row(96, 96, middle(96, iconAt(icon, { size: 96, weight: 8 })), { scale: 1 }),
      ]),
    ),
  ),
};
