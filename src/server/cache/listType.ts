import type { Action } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';
import { put } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';

import { plainRules, type DataRules, type DataType } from './dataType';
import type { ListWire } from './pageWire';

/** One list of the bulk data: where it is stored, how it is built and which slice gets it. */
type ListRow<RecordWire, Item> = Partial<DataRules> & {
  entry: { get: () => Item[] | null; save: (list: Item[]) => Promise<unknown> };
  lastUpdated: DataRules['lastUpdated'];
  assemble: (answer: ListWire<RecordWire>, stored: Item[]) => Item[];
  /** Creates the action (or several) that puts the list into its slice. */
  publish?: (list: Item[]) => Action | Action[];
  /** What the slice holds now: an equal list is not put again. Without this, every list is put. */
  shown?: (state: AppState) => readonly unknown[] | null | undefined;
  /** An empty list does not replace the stored one. */
  keepWhenEmpty?: boolean;
  /** A null from the server empties the list. */
  emptiedByNull?: boolean;
};

const listRules = {
  ...plainRules,
  timeToLoadInBackground: () => ({ type: 'minute', quantity: 15 }) as const,
  reloadDataAfterVersionUpdate: true,
  isList: true,
};

export type ListType<RecordWire> = Omit<DataType<ListWire<RecordWire> | null>, 'name'>;

export function list<RecordWire, Item>(row: ListRow<RecordWire, Item>): ListType<RecordWire> {
  const { entry, assemble, publish, shown, keepWhenEmpty, emptiedByNull, ...rules } = row;

  function receive(answer: ListWire<RecordWire> | null): number | undefined {
    if (!answer && !emptiedByNull) return undefined;
    // Read, merge and store without a pause in between, because another run may update the same
    // list.
    const items = answer ? assemble(answer, entry.get() ?? []) : [];
    if (items.length > 0 || !keepWhenEmpty) entry.save(items).catch(forgetTime);
    return Date.now();
  }

  /**
   * A full phone may have room for the time, but not for the list. So the time stays in memory only, and
   * the next start loads the list again.
   */
  function forgetTime() {
    const time = rules.lastUpdated.get();
    rules.lastUpdated.set(null);
    rules.lastUpdated.set(time, true);
  }

  function* setup() {
    if (!publish) return;
    const stored = entry.get() ?? [];
    const current = shown && (yield* appSelect(shown));
    if (current && isEqual(current, stored)) return;
    for (const action of [publish(stored)].flat()) yield* put(action);
  }

  return { ...listRules, ...rules, receive, setup };
}
