import { type IconStyle, iconAt } from './icons';
import { inks } from './inks';
import type { Picture } from './picture';
import { type Drawing, place } from './svg';

type Row = [
  size: number | [width: number, height: number],
  icon: string,
  style?: IconStyle & { zoom?: number; scale?: number },
];

/** Line icons by file. A `zoom` of 1 keeps the margin of the icon set, a twelfth of the size. */
const rows: Record<string, Row> = {
  'icons/add': [20, 'plus', { weight: 1.8 }],
  'icons/filter': [[26, 29], 'sliders-horizontal'],
  'icons/alarmOff': [[29, 26], 'bell-off'],
  'icons/alarmOn': [[29, 26], 'bell-ring'],
  'icons/addPass': [32, 'badge-plus'],
  'icons/pass': [32, 'id-card'],
  'icons/food': [32, 'utensils'],
  'icons/map': [32, 'map'],
  'icons/rollerCoaster': [32, 'roller-coaster'],
  'icons/settings': [32, 'settings'],
  'icons/ridePhotos': [60, 'images', { weight: 2.6 }],
  'icons/halloween': [24, 'ghost'],
  'icons/cross': [20, 'x', { weight: 1.8, zoom: 1.2 }],
  'icons/alert': [20, 'circle-alert'],
  'icons/checkCircle': [94, 'circle-check', { weight: 4 }],
  'icons/check': [32, 'check', { weight: 3.4, zoom: 1.12 }],
  'icons/star': [28, 'star'],
  'icons/save': [48, 'download', { weight: 2.8 }],
  'icons/shareAndroid': [24, 'share-2'],
  'icons/shareIos': [28, 'share'],
  'icons/paperPlane': [24, 'send'],
  'icons/user': [32, 'user-round'],
  'icons/email': [32, 'mail'],
  'icons/mobile': [32, 'smartphone'],
  'icons/birthday': [32, 'cake'],
  'icons/parking': [32, 'circle-parking'],
  'icons/lockClosed': [32, 'lock'],
  'icons/lockOpen': [32, 'lock-open'],
  'icons/pen': [32, 'pencil'],
  'icons/balloon': [32, 'balloon'],
  'icons/music': [32, 'music'],
  'icons/basket': [32, 'shopping-basket'],
  'icons/theater': [32, 'drama'],
  'icons/like': [32, 'thumbs-up'],
  'icons/arrowRight': [32, 'chevron-right', { weight: 4.2, zoom: 1.45 }],
  'icons/arrowDown': [32, 'chevron-down', { weight: 4.2, zoom: 1.45 }],
  'icons/info': [32, 'info'],
  'icons/eyeShow': [32, 'eye'],
  'icons/eyeHide': [32, 'eye-off'],
  'icons/calendar': [32, 'calendar-days'],
  'icons/trash': [32, 'trash-2'],
  'icons/clock': [60, 'clock', { weight: 3 }],
  'icons/retry': [28, 'rotate-cw'],
  'icons/error': [28, 'circle-alert'],
  'icons/qr': [48, 'qr-code', { weight: 2.8 }],
  'icons/qr-tourPhotos': [32, 'qr-code', { color: inks.white, weight: 2.4, zoom: 1.1 }],
  'icons/warning': [48, 'triangle-alert', { color: inks.white, weight: 2.6 }],
  'icons/mapPin': [28, 'map-pin'],
  'icons/camera': [28, 'camera'],
  'icons/chevronRight': [40, 'chevron-right', { weight: 4, zoom: 1.3 }],
  'icons/minusCircle': [44, 'circle-minus'],
  'icons/plusCircle': [83, 'circle-plus', { weight: 3 }],
  'icons/addUser': [32, 'user-round-plus'],
  'icons/tickets': [32, 'tickets'],
  'icons/ticket': [32, 'ticket'],
  'icons/gallery': [32, 'image'],
  'icons/sliders': [32, 'sliders-horizontal'],
  'icons/present': [32, 'gift'],
  'icons/barcode': [48, 'scan-barcode', { weight: 2.4 }],
  'icons/newArrowRight': [[29, 40], 'chevron-right', { weight: 2.4, zoom: 1.15 }],
  'icons/eventTicket': [[27, 24], 'ticket'],
  'navigation/back': [24, 'chevron-left', { weight: 2.2, zoom: 1.2 }],
  'navigation/forward': [[12, 20], 'chevron-right', { weight: 2, zoom: 2 }],
  'navigation/menu': [24, 'menu'],
  'ride/closed': [18, 'circle-x'],
  'ride/queue': [24, 'hourglass', { scale: 2 }],
  'ride/ticketPrice': [18, 'ticket', { scale: 2 }],
  'ride/action': [20, 'roller-coaster', { color: inks.black }],
  'ride/speed': [20, 'gauge', { color: inks.black }],
  'ride/age': [20, 'cake', { color: inks.black }],
  'ride/height': [20, 'ruler', { color: inks.black }],
  'ride/wheelchair': [20, 'accessibility', { color: inks.black }],
  'ride/health': [20, 'heart-pulse', { color: inks.black }],
  'ride/openingHours': [20, 'clock', { color: inks.black }],
  'ride/price': [20, 'banknote', { color: inks.black }],
  'map/distance': [[15, 20], 'map-pin', { zoom: 1.2 }],
  'map/filter': [24, 'sliders-horizontal'],
  'map/down': [16, 'chevron-down', { weight: 1.8, zoom: 1.2 }],
};

const picture = ([size, icon, { zoom = 1, scale = 3, ...style } = {}]: Row): Picture => {
  const [width, height] = typeof size === 'number' ? [size, size] : size;
  const drawing = (): Drawing =>
    place(iconAt(icon, { size: Math.min(width, height) * zoom, ...style }), {
      x: width / 2,
      y: height / 2,
    });
  return { width, height, scale, drawing };
};

export const iconPictures = Object.fromEntries(
  Object.entries(rows).map(([file, row]) => [`src/img/${file}.png`, picture(row)]),
);
