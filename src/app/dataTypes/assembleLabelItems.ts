import type { LabelItem } from '@/core/language/labelItems';
import type { LabelWire } from '@/core/language/labelWire';
import { assembleData, type DataAnswer } from '@/server/cache/assembleData';

export const assembleLabelItems = (answer: DataAnswer<LabelWire>, stored: LabelItem[] | null) =>
  assembleData(answer, stored, (item: Partial<LabelItem> & { id: string }, wire: LabelWire) => ({
    ...item,
    labels: wire.Labels ?? {},
  }));
