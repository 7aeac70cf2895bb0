import { assembleData, type DataAnswer } from '../../server/cache/assembleData';

import type { LabelItem } from './labelItems';
import type { LabelWire } from './labelWire';

export const assembleLabelItems = (answer: DataAnswer<LabelWire>, stored: LabelItem[] | null) =>
  assembleData(answer, stored, (item: Partial<LabelItem> & { id: string }, wire: LabelWire) => ({
    ...item,
    labels: wire.Labels ?? {},
  }));
