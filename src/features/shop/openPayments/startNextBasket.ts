import { put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { basketFor, type BasketLine } from '@/features/shop/purchase/purchaseBasket';
import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';

/** Empties a basket that cannot be changed any more, and puts these lines into a new one. */
export function* startNextBasket(context: PurchaseContext, lines: readonly BasketLine[]) {
  const { empty, add, keepStart } = basketFor(context);
  const start = keepStart && (yield* appSelect(keepStart));
  yield* put(empty());
  if (!add || lines.length === 0) return;
  if (start) yield* put(start);
  for (const line of lines) yield* put(add(line));
}
