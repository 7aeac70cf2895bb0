import { assembleRecords } from '@/server/cache/assembleData';
import type { LabelWire } from '@/server/cache/labelWire';
import { id, recordOf, toText } from '@/server/records/readers';

/** Keeps empty texts, because the park's editors leave out what a screen does not need. */
const readLabels = (labels: unknown): Record<string, string> =>
  Object.fromEntries(
    Object.entries(labels ?? {}).map(([name, value]) => [name, toText(value) ?? '']),
  );

export const readLabelItem = recordOf<LabelWire>()({
  id: id('Id'),
  labels: { name: 'Labels', read: readLabels },
});

export const assembleLabelItems = assembleRecords(readLabelItem);
