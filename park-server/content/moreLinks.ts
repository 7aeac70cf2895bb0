import type { MoreLinkWire } from '../../src/features/more/links/moreLinkWire';
import type { Both } from '../parkTypes';

import { contentId } from './contentId';
import type { Asked } from './dataLists';

const rows: readonly (readonly [link: string, title: Both])[] = [
  ['/pages/practical', { da: 'Praktisk information', en: 'Practical information' }],
  ['/media/park-map.pdf', { da: 'Parkkort til print', en: 'Park map to print' }],
  ['/pages/terms', { da: 'Handelsbetingelser', en: 'Terms of sale' }],
  ['/pages/privacy', { da: 'Persondatapolitik', en: 'Privacy policy' }],
  ['mailto:hej@velora.test', { da: 'Skriv til os', en: 'Write to us' }],
  ['tel:+4555501000', { da: 'Ring til parken', en: 'Call the park' }],
];

export const moreLinks = ({ language }: Asked): MoreLinkWire[] =>
  rows.map(([Link, title]) => ({ Id: contentId(`more-${Link}`), Link, Title: title[language] }));
