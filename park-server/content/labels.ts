import type { LabelWire } from '../../src/server/cache/labelWire';
import { danishLabels } from '../texts/danishLabels';
import { englishLabels } from '../texts/englishLabels';

import { contentId } from './contentId';
import type { Asked } from './dataLists';

const texts = { da: danishLabels, en: englishLabels };

/** Texts that exist only on the server. */
export const labels = ({ language }: Asked): LabelWire[] => [
  { Id: contentId('labels'), Labels: texts[language] },
];
