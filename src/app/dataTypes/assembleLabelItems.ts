import { assembleRecords } from '@/server/cache/assembleData';
import type { LabelWire } from '@/server/cache/labelWire';
import { id, recordOf, toText } from '@/server/records/readers';

const readLabels = (labels: unknown) =>
  Object.fromEntries(
    Object.entries(labels ?? {}).flatMap(([name, value]) => {
      const label = toText(value);
      return label ? [[name, label]] : [];
    }),
  ) as Record<string, string>;

export const readLabelItem = recordOf<LabelWire>()({
  id: id('Id'),
  labels: { name: 'Labels', read: readLabels },
});

export const assembleLabelItems = assembleRecords(readLabelItem);
