import { readFileSync } from 'node:fs';

import { ink } from './draw';

/** The park's signs, from the icon set that the app uses too. */
const icons: Partial<Record<string, string>> = {
  camera: 'camera',
  card: 'id-card',
  coaster: 'roller-coaster',
  cutlery: 'utensils',
  lantern: 'lamp-ceiling',
  map: 'map',
  ticket: 'ticket',
};

export function drawIcon(name: string): string | undefined {
  const icon = icons[name];
  if (!icon) return undefined;
  return readFileSync(require.resolve(`lucide-static/icons/${icon}.svg`), 'utf8')
    .replace(/(width|height)="24"/g, '$1="96"')
    .replace('currentColor', ink.gold);
}
