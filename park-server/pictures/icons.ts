/*
 * Looks up a park sign by name and returns its SVG text, enlarged and painted gold, or undefined
 * for an unlisted name.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { ink } from './draw';

const folder = join(__dirname, '..', '..', 'node_modules', 'lucide-static', 'icons');

/** The park's signs, from the icon set that the app uses too. */
const icons: Partial<Record<string, string>> = {
  camera: 'camera',
  card: 'id-card',
  coaster: 'roller-coaster',
  cutlery: 'utensils',
  lantern: 'lamp-ceiling',
  map: 'map',
  'payment-card': 'credit-card',
  ticket: 'ticket',
};

export function drawIcon(name: string): string | undefined {
  const icon = icons[name];
  if (!icon) return undefined;
  // The file is read synchronously on each call; both size attributes change, but just the first
  // `currentColor`.
  return readFileSync(join(folder, `${icon}.svg`), 'utf8')
    .replace(/(width|height)="24"/g, '$1="96"')
    .replace('currentColor', ink.gold);
}
