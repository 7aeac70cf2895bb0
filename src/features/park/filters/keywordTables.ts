import type { FilterKeyword } from '@/features/park/places/assembleKeywords';
import { placeKinds } from '@/features/park/places/placeKinds';

const table = (parent: string, chips: Record<string, string>): FilterKeyword[] =>
  Object.entries(chips).map(([label, id]) => ({ label, parent, id }));

/*
 * The chips that the filters offer, in order. The words here only help the reader of this code: a
 * chip shows the word that the park has sent for its id.
 */

export const rideTypeFilters = table('{83C73393-4DE3-434A-BCDB-9C46DF9ADE0E}', {
  'For børn': '{DCA38AB5-3614-4B3A-BB87-65CBDEEC6DEB}',
  'For familien': '{86FEE747-BCE0-496F-8085-6E9094F4E1D9}',
  'De vilde': '{6DEF5E94-2907-4E6D-AF3D-0BC771621D56}',
});

/**
 * Parent id of the food types and kitchen types, both among the keywords and the food categories.
 */
const KITCHEN_TYPE_PARENT = '{BF55811B-825A-499A-A042-542C3C5540EF}';

export const foodTypeFilters = table(KITCHEN_TYPE_PARENT, {
  Restaurant: '{893B9323-6B0E-4C65-AB70-FB44645F018C}',
  Bar: '{86C98F45-EF8E-4A27-BA15-1F95C5435C27}',
  Café: '{D9E0216D-8A0D-4419-9ACE-4EDC812650E3}',
});

export const foodKitchenFilters = table(KITCHEN_TYPE_PARENT, {
  Dansk: '{842037ED-3449-47D8-8005-5DFC8D89BB41}',
  Asiatisk: '{1A93FDF4-4260-431F-8847-873EDC32CC27}',
  Fransk: '{354E5EEB-F91A-49FC-8E65-5528076DF22F}',
  Gourmet: '{3261B67A-FB4D-484B-9A10-39877C121593}',
  Internationalt: '{E27995F1-1591-40B5-8587-1E2C54FACB2D}',
  Italiensk: '{CD4AE36C-A218-4BCB-93F6-5DFC68BDAD53}',
});

export const informationTypeFilters = table('{40C34C47-BD7B-49AD-8C05-77F7DE859B30}', {
  Indgange: placeKinds.entry.keyword,
  Toilet: placeKinds.toilet.keyword,
  Kontantautomat: placeKinds.ATM.keyword,
  Information: placeKinds.information.keyword,
  'Kort & billetter': placeKinds.tickets.keyword,
  'Bagage og hittegods': placeKinds.bagage.keyword,
  Genbrugsbægre: placeKinds.recycling.keyword,
});

export const sceneTypeFilters = table('{9C074869-FC9D-4918-B26B-D3B8237EEFD0}', {
  Spil: '{0DB0B8B6-6933-4384-AFDD-468629E6CA7E}',
});

/**
 * The chips of a table with the words that the park has sent. Chips without a word are not shown.
 */
export const getChips = (chips: readonly FilterKeyword[], sent: readonly FilterKeyword[]) =>
  chips.flatMap(({ id }) => {
    const label = sent.find((keyword) => keyword.id === id)?.label;
    return label ? [{ id, label }] : [];
  });

export type Chip = ReturnType<typeof getChips>[number];
