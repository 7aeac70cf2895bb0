import type { ZulBenefitWire } from '../../zul/benefits/loyaltyWire';
import { assembleData, assemblePage, assemblePageDetails } from '../cache/assembleData';
import type { ListWire, PageWire } from '../cache/pageWire';

/** These keep a place until the feature that owns them moves in. */

type PageLike = { id: string; key?: number };

export const assemblePages = <Item>(answer: ListWire<{ Id: string }>, stored: Item[]): Item[] =>
  assembleData(answer, stored as unknown as PageLike[], (record, wire: PageWire) => ({
    ...record,
    ...assemblePage(record, wire),
    ...assemblePageDetails(wire),
  })) as unknown as Item[];

export const assembleZulBenefits = (benefits: ZulBenefitWire[] = []) =>
  benefits.map(({ Id }) => ({ id: Id }));
export const setupZulData = (payload: object) => ({ type: 'zul/setupZulData', payload });
